using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Keeps what a behaviour graph's search around a point finds, so that the next search makes no garbage.</summary>
public sealed class OverlapSphereCastContext : BaseComponent
{
    private readonly Comparison<Entity> sort;
    private Vector3 from;

    public OverlapSphereCastContext() => sort = Sort;

    [NonSerialized] public ZeltList<Entity> Entities = new(16);
    [NonSerialized] public Collider[] Colliders = new Collider[16];

    /// <summary>Makes room for so many finds. What was found before is gone when there wasn't enough.</summary>
    public void CheckCount(int count)
    {
        if (Colliders.Length >= count)
            return;

        Entities = new ZeltList<Entity>(count);
        Colliders = new Collider[count];
    }

    /// <summary>The nearest comes first.</summary>
    public void SortByDistanceFrom(Vector3 from)
    {
        this.from = from;
        Entities.Sort(sort);
    }

    private int Sort(Entity left, Entity right) =>
        Vector3.DistanceSquared(from, left.GetPosition()).CompareTo(Vector3.DistanceSquared(from, right.GetPosition()));
}

/// <summary>The same for a search along a line.</summary>
public sealed class SphereCastContext : BaseComponent
{
    [NonSerialized] public ZeltList<Entity> Entities = new(16);
    [NonSerialized] public RaycastHit[] RaycastHits = new RaycastHit[16];

    /// <inheritdoc cref="OverlapSphereCastContext.CheckCount"/>
    public void CheckCount(int count)
    {
        if (RaycastHits.Length >= count)
            return;

        Entities = new ZeltList<Entity>(count);
        RaycastHits = new RaycastHit[count];
    }
}
