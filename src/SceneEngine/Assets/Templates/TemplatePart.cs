using System.Numerics;

namespace SceneEngine;

/// <summary>One object of a template.</summary>
internal sealed record TemplatePart
{
    public string Name { get; set; } = "";
    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; } = Quaternion.Identity;
    public Vector3 Scale { get; set; } = Vector3.One;
    public bool Active { get; set; } = true;

    /// <summary>The measures of an object that is a rectangle on a canvas.</summary>
    public RectShape? Rect { get; set; }

    public int Layer { get; set; }

    /// <summary>The classes of the scripts that stand on it.</summary>
    public StoredType[] Scripts { get; set; } = [];

    /// <summary>What the scripts' fields get, in this order.</summary>
    public ScriptValues[] Values { get; set; } = [];

    /// <summary>Number of the parent among the template's parts; -1 for the top.</summary>
    public int Parent { get; set; } = -1;

    public void Add(ObjectRecipe script)
    {
        Values = [.. Values, new ScriptValues(Scripts.Length, script, 0)];
        Scripts = [.. Scripts, script.Type];
    }
}

/// <param name="Script">Number of the script among those of its object.</param>
/// <param name="FamilyStart">Where the parts begin that references count from: a template inside another one brings its own.</param>
internal readonly record struct ScriptValues(int Script, ObjectRecipe Values, int FamilyStart);
