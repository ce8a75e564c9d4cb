using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Character", "How much room the entity takes")]
public sealed class BodyBoundsProviderComponent : BaseProviderComponent<BodyBoundsMonoComponent>;

/// <summary>Says how much room a unit's body takes: as much as the object's collider.</summary>
public sealed class BodyBoundsMonoComponent : Script
{
    private Collider2D? cachedCollider;

    public Bounds Bounds => cachedCollider?.Bounds ?? new Bounds(Host.Position, Vector3.Zero);

    protected override void Awake() => cachedCollider = Host.Get<Collider2D>();
}
