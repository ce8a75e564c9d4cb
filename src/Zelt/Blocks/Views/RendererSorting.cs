using SceneEngine;

namespace Components;

/// <summary>Puts the pictures of a view before or behind others of the same layer.</summary>
public interface IHaveRendererSorting
{
    void SetSortingOrder(int sortingOrder);
}

public sealed class SortingTagMonoComponent : Script, IHaveRendererSorting
{
    /// <summary>That of its own object, unless the view names another one.</summary>
    [Stored] private SpriteRenderer? spriteRenderer = null;

    public void SetSortingOrder(int sortingOrder) => (spriteRenderer ??= Host.Get<SpriteRenderer>()!).SortingOrder = sortingOrder;
}

public sealed class SortingOrderForSkeltaSkeletonAnimation : Script, IHaveRendererSorting
{
    /// <inheritdoc cref="SortingTagMonoComponent.spriteRenderer"/>
    [Stored] private SkeletonRenderer? skeletonMeshRenderer = null;

    /// <summary>By so much it stands before the others of its line.</summary>
    [Stored] private int ahead = 0;

    public void SetSortingOrder(int sortingOrder) =>
        (skeletonMeshRenderer ??= Host.Get<SkeletonRenderer>()!).SortingOrder = sortingOrder + ahead;
}

/// <summary>Moves the particles of its object and of the active ones below; among themselves they keep the order that the view gave them.</summary>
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
