using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Skin", "Animation", "A skin that combines several skins of the entity's skeleton")]
public sealed class SkeltaCombineSkinComponent : BaseComponent
{
    [Stored] private Skeleton skeletonDataAsset = null!;
    [Stored] private string[] skin = [];

    public SkeletonSkin CombinedSkin { get; private set; } = null!;

    public override void Init()
    {
        CombinedSkin = new SkeletonSkin("Combined Skin");
        foreach (var name in skin)
        {
            CombinedSkin.Add(skeletonDataAsset.FindSkin(name)
                ?? throw new KeyNotFoundException($"{skeletonDataAsset} has no skin \"{name}\""));
        }
    }
}
