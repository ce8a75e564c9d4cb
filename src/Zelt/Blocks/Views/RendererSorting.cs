using SceneEngine;

namespace Components;

/// <summary>Sets the order of a view's pictures among others on the same layer.</summary>
public interface IHaveRendererSorting
{
    void SetSortingOrder(int sortingOrder);
}

public sealed class SortingTagMonoComponent : Script, IHaveRendererSorting
{
    /// <summary>If not set, the renderer on this script's own object.</summary>
    [Stored] private SpriteRenderer? spriteRenderer = null;

    public void SetSortingOrder(int sortingOrder) => (spriteRenderer ??= Host.Get<SpriteRenderer>()!).SortingOrder = sortingOrder;
}

public sealed class SortingOrderForSkeltaSkeletonAnimation : Script, IHaveRendererSorting
{
    /// <inheritdoc cref="SortingTagMonoComponent.spriteRenderer"/>
    [Stored] private SkeletonRenderer? skeletonMeshRenderer = null;

    /// <summary>Added to the sorting order, to show this view in front of others in the same row.</summary>
    [Stored] private int ahead = 0;

    public void SetSortingOrder(int sortingOrder) =>
        (skeletonMeshRenderer ??= Host.Get<SkeletonRenderer>()!).SortingOrder = sortingOrder + ahead;
}

/// <summary>
/// Sets the order of the particles on its object and on active objects below. Their order among themselves stays as it was set in the view.
/// </summary>
public sealed class FxSortingLayerMonoComponent : Script, IHaveRendererSorting
{
    private readonly List<(ParticleSystem Particles, int Offset)> particleSystemContainers = [];

    public void SetSortingOrder(int sortingOrder)
    {
        foreach (var (particles, offset) in particleSystemContainers)
            particles.SortingOrder = sortingOrder + offset;
    }

    protected override void Awake()
    {
        var found = new List<ParticleSystem>();
        Host.GetAllInTree(found, inactiveToo: false);
        foreach (var particles in found)
            particleSystemContainers.Add((particles, particles.SortingOrder));
    }
}
