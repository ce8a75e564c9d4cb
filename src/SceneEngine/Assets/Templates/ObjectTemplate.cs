using System.Buffers;
using System.Numerics;

namespace SceneEngine;

/// <summary>A tree of scene objects with their scripts, as a document of views/ describes it.</summary>
public class ObjectTemplate : Asset
{
    private TemplateReader? reader;
    private string instanceName = "";

    internal TemplatePart[] Parts { get; private set; } = [];

    /// <summary>What the name of an instance has behind the template's own.</summary>
    protected virtual string NameEnding => "(Clone)";

    /// <summary>Whether such a script stands on the top object.</summary>
    public bool Carries(Type script) => Parts.Length > 0 && Array.Exists(Parts[0].Scripts, carried => script.IsAssignableFrom(carried.Type));

    /// <summary>A new instance where the template says, seen from the parent. Its scripts are awake when the call returns.</summary>
    public SceneObject Instantiate(GameEngine engine, SceneObject? parent = null)
    {
        var top = Build(engine, parent);
        top.Active = Parts[0].Active;
        return top;
    }

    /// <summary>A new instance at a place of the world, turned like that and not as the template says.</summary>
    public SceneObject Instantiate(GameEngine engine, Vector3 position, Quaternion rotation = default, SceneObject? parent = null)
    {
        var top = Build(engine, parent);
        top.Position = position;
        top.Rotation = rotation;
        top.Active = Parts[0].Active;
        return top;
    }

    protected internal override void Read(DocumentValue document) => reader = new TemplateReader(document);

    protected internal override void Filled(AssetFile file)
    {
        Parts = reader!.Finish();
        reader = null;
        if (Parts.Length > 0) instanceName = Parts[0].Name + NameEnding;
    }

    // The top stays inactive meanwhile, so that no script awakes before all have their values.
    private SceneObject Build(GameEngine engine, SceneObject? parent)
    {
        var parts = Parts;
        var family = ArrayPool<SceneObject>.Shared.Rent(parts.Length);
        for (int i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            var made = family[i] = i == 0
                ? engine.Scene.Create(instanceName, parent, active: false)
                : engine.Scene.Create(part.Name, family[part.Parent], part.Active);
            made.LocalPosition = part.Position;
            made.LocalRotation = part.Rotation;
            made.LocalScale = part.Scale;
            made.Layer = part.Layer;
            foreach (var script in part.Scripts) made.Attach((Script)script.Create());
            if (part.Rect is { } rect) made.Get<CanvasRect>()!.Begin(rect);
        }
        for (int i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            foreach (var (script, values, familyStart) in part.Values)
                values.Fill(family[i].Scripts[script], family.AsSpan(familyStart));
        }
        var top = family[0];
        ArrayPool<SceneObject>.Shared.Return(family, clearArray: true);
        return top;
    }
}
