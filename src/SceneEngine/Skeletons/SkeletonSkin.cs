using System.Numerics;

namespace SceneEngine;

/// <summary>Pictures that a skeleton's parts show instead of the figure's own.</summary>
public sealed class SkeletonSkin(string name)
{
    public string Name => name;

    /// <summary>
    /// For each part of the figure, the drawing that replaces its picture and the index of the part there. Null keeps the figure's own.
    /// </summary>
    internal (Sprite? Drawing, int Part)[] Pictures { get; set; } = [];

    /// <summary>For each part, what converts the units of its new drawing to those of the figure; empty when they are the same.</summary>
    internal Matrix3x2[] Fits { get; set; } = [];

    /// <summary>Adds the pictures of another skin, which replace those of this one.</summary>
    public void Add(SkeletonSkin other)
    {
        // A new list, since other skins may share the old one.
        var both = new (Sprite?, int)[Math.Max(Pictures.Length, other.Pictures.Length)];
        Pictures.CopyTo(both, 0);
        for (var i = 0; i < other.Pictures.Length; i++)
            if (other.Pictures[i].Drawing is not null)
                both[i] = other.Pictures[i];
        Pictures = both;
    }
}
