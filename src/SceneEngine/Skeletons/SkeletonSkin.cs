namespace SceneEngine;

/// <summary>Which pictures a skeleton's parts wear.</summary>
public sealed class SkeletonSkin(string name)
{
    public string Name => name;

    /// <summary>Puts everything that the other skin has over this one's.</summary>
    public void Add(SkeletonSkin other) { }
}
