namespace SceneEngine;

/// <summary>A figure's movements and skins, shared by all who wear them.</summary>
public sealed class Skeleton : Asset
{
    public IReadOnlyList<SkeletonAnimation> Animations { get; } = [];
    public IReadOnlyList<SkeletonSkin> Skins { get; } = [];

    public SkeletonAnimation? FindAnimation(string name) => Animations.FirstOrDefault(animation => animation.Name == name);

    public SkeletonSkin? FindSkin(string name) => Skins.FirstOrDefault(skin => skin.Name == name);
}
