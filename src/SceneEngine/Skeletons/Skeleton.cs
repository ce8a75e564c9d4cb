namespace SceneEngine;

/// <summary>A figure's movements and skins, shared by all who wear them.</summary>
public sealed class Skeleton : Asset
{
    public IReadOnlyList<SkeletonSkin> Skins { get; } = [];

    public SkeletonSkin? FindSkin(string name) => Skins.FirstOrDefault(skin => skin.Name == name);
}
