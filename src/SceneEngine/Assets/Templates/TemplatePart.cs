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

    /// <summary>Where the document puts the object in the whole view: rectangles are written like that, places from the parent.</summary>
    public Vector2 Origin { get; set; }

    public int Layer { get; set; }
    public ObjectRecipe[] Scripts { get; set; } = [];

    /// <summary>Number of the parent among the template's parts; -1 for the top.</summary>
    public int Parent { get; set; } = -1;

    /// <summary>Where the parts begin that the scripts' references count from: a template inside another one brings its own.</summary>
    public int FamilyStart { get; set; }
}
