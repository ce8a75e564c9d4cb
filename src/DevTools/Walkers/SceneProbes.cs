using SceneEngine;

namespace DevTools;

/// <summary>Marks what the walkers run on. No code looks for it: the collider carries them.</summary>
public sealed class Ground : Script;

/// <summary>Marks what stops the walkers. No code looks for it: the collider stops them.</summary>
public sealed class Wall : Script;

/// <summary>Holds the area that a collider covers now, for a <see cref="ValueLabel"/> to show it.</summary>
public sealed class TestColliderBound : Script
{
    [Stored] private Collider2D? cachedCollider = null;

    [NonSerialized] public Bounds Bounds;

    /// <summary>The area at the last call of <see cref="GetBound"/>.</summary>
    [NonSerialized] public Bounds ManualBounds;

    protected override void Update()
    {
        if (cachedCollider is { Host.Exists: true })
            Bounds = cachedCollider.Bounds;
    }

    public void GetBound() => ManualBounds = cachedCollider!.Bounds;
}

/// <summary>Makes a skeleton wear several of its skins at once, the later over the earlier ones.</summary>
public sealed class SkeltaSkinCombine : Script
{
    [Stored] private string[] skin = [];
    [Stored] private SkeletonRenderer skeletonAnimation = null!;

    private SkeletonSkin combinedSkin = null!;

    protected override void Start()
    {
        combinedSkin = new SkeletonSkin("Combined Skin");
        foreach (var name in skin)
            if (skeletonAnimation.Skeleton?.FindSkin(name) is { } found)
                combinedSkin.Add(found);
        skeletonAnimation.Skin = combinedSkin;
    }
}
