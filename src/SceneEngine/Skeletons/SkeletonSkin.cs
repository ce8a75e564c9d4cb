namespace SceneEngine;

/// <summary>Which pictures a skeleton's parts wear instead of the figure's own.</summary>
public sealed class SkeletonSkin(string name)
{
    public string Name => name;

    /// <summary>For each part of the figure another drawing and the number of the part in it.</summary>
    internal (Sprite? Drawing, int Part)[] Pictures { get; set; } = [];

    /// <summary>Puts everything that the other skin has over this one's.</summary>
    public void Add(SkeletonSkin other)
    {
        // A skin's own list may be in use by others.
        var both = new (Sprite?, int)[Math.Max(Pictures.Length, other.Pictures.Length)];
        Pictures.CopyTo(both, 0);
        for (int i = 0; i < other.Pictures.Length; i++)
            if (other.Pictures[i].Drawing != null) both[i] = other.Pictures[i];
        Pictures = both;
    }
}
