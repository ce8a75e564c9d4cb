using System.Buffers;
using System.Numerics;

namespace SceneEngine;

/// <summary>A tree of scene objects with their scripts, as a document of views/, ui/ or scenes/ describes it.</summary>
public class ObjectTemplate : Asset
{
    private TemplateReader? reader;
    private string instanceName = "";

    internal TemplatePart[] Parts { get; private set; } = [];

    /// <summary>What is appended to the template's name to name an instance.</summary>
    protected virtual string NameEnding => "(Clone)";

    /// <summary>Whether the top object has a script of this class.</summary>
    public bool Carries(Type script) => Parts.Length > 0 && Array.Exists(Parts[0].Scripts, carried => script.IsAssignableFrom(carried.Type));

    /// <summary>
    /// Creates an instance where the template says, relative to the parent. Scripts on active objects are awake when the call returns.
    /// </summary>
    public SceneObject Instantiate(GameEngine engine, SceneObject? parent = null)
    {
        var top = Build(engine, parent);
        top.Active = Parts[0].Active;
        return top;
    }

    /// <summary>Creates an instance at a place in the world, with the given rotation or none, whatever the template says.</summary>
    public SceneObject Instantiate(GameEngine engine, Vector3 position, Quaternion rotation = default, SceneObject? parent = null)
    {
        var top = Build(engine, parent);
        top.Position = position;
        top.Rotation = rotation;
        top.Active = Parts[0].Active;
        return top;
    }

    /// <summary>Creates an instance that can be reused, still switched off.</summary>
    /// <param name="memory">A script that is not on any object yet; it is put on the instance's top object.</param>
    public SceneObject Instantiate(GameEngine engine, ReusableObject memory)
    {
        var family = new SceneObject[Parts.Length];
        Build(engine, null, family);
        family[0].Attach(memory);
        memory.Remember(this, family);
        return family[0];
    }

    protected internal override void Read(DocumentValue document) => reader = new TemplateReader(document);

    protected internal override void Filled(AssetFile file)
    {
        Parts = reader!.Finish();
        reader = null;
        if (Parts.Length > 0)
            instanceName = Parts[0].Name + NameEnding;
    }

    /// <summary>Sets everything of one object in an instance except its scripts.</summary>
    /// <param name="i">Index of the object's part. The top object stays inactive, so that no script awakes before all have their values.</param>
    internal void Begin(SceneObject member, int i) =>
        member.Begin(i == 0 ? instanceName : Parts[i].Name, Parts[i], active: i > 0 && Parts[i].Active);

    private SceneObject Build(GameEngine engine, SceneObject? parent)
    {
        var family = ArrayPool<SceneObject>.Shared.Rent(Parts.Length);
        Build(engine, parent, family);
        var top = family[0];
        ArrayPool<SceneObject>.Shared.Return(family, clearArray: true);
        return top;
    }

    private void Build(GameEngine engine, SceneObject? parent, SceneObject[] family)
    {
        var parts = Parts;
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            var made = family[i] = engine.Scene.Create("", i == 0 ? parent : family[part.Parent], active: false);
            Begin(made, i);
            foreach (var script in part.Scripts)
                made.Attach((Script)script.Create());
            if (part.Rect is { } rect)
                made.Get<CanvasRect>()!.Begin(rect);
        }

        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            foreach (var (script, values, familyStart) in part.Values)
                values.Fill(family[i].Scripts[script], family.AsSpan(familyStart));
        }
    }
}
