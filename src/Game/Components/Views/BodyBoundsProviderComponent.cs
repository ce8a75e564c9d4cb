using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>How much room the entity takes.</summary>
public sealed class BodyBoundsProviderComponent : BaseProviderComponent<BodyBoundsMonoComponent>;

/// <summary>What its object's collider covers is the body.</summary>
public sealed class BodyBoundsMonoComponent : Script
{
    private Collider2D? cachedCollider;

    public Bounds Bounds => cachedCollider?.Bounds ?? new Bounds(Host.Position, Vector3.Zero);

    protected override void Awake() => cachedCollider = Host.Get<Collider2D>();
}
