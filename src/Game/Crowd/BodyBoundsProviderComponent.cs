/*
 * Gives other code the bounds of an entity's body, read from the Collider2D that Awake looks up
 * once.
 */
using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Character", "The bounds of the entity's body")]
public sealed class BodyBoundsProviderComponent : BaseProviderComponent<BodyBoundsMonoComponent>;

/// <summary>The bounds of a unit's body: those of the object's collider.</summary>
public sealed class BodyBoundsMonoComponent : Script
{
    private Collider2D? cachedCollider;

    /// <summary>
    /// Without a collider, or before Awake, a box of zero size at the host's position.
    /// </summary>
    public Bounds Bounds => cachedCollider?.Bounds ?? new Bounds(Host.Position, Vector3.Zero);

    protected override void Awake() => cachedCollider = Host.Get<Collider2D>();
}
