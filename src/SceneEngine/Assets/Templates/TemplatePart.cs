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

    /// <summary>The object's rectangle on a canvas; null when it has none.</summary>
    public RectShape? Rect { get; set; }

    public int Layer { get; set; }

    /// <summary>The classes of the object's scripts.</summary>
    public StoredType[] Scripts { get; set; } = [];

    /// <summary>Values for the scripts' fields, set in this order.</summary>
    public ScriptValues[] Values { get; set; } = [];

    /// <summary>Index of the parent among the template's parts; -1 for the top object.</summary>
    public int Parent { get; set; } = -1;

    public void Add(ObjectRecipe script)
    {
        Values = [.. Values, new ScriptValues(Scripts.Length, script, 0)];
        Scripts = [.. Scripts, script.Type];
    }
}

/// <param name="Script">Index of the script on its object.</param>
/// <param name="FamilyStart">
/// Index of the part from which references in these values count. An embedded template's references count from its own first part.
/// </param>
internal readonly record struct ScriptValues(int Script, ObjectRecipe Values, int FamilyStart);
