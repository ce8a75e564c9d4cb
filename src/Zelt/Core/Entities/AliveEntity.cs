using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

/// <summary>
/// An entity as one remembers it. It stops being alive with the entity's death and stays so when another entity gets the slot.
/// </summary>
public readonly struct AliveEntity(Entity? entity) : IEquatable<AliveEntity>
{
    public readonly Entity? Entity = entity;

    /// <summary>The entity's generation when it was remembered, or 0 if it was dead by then.</summary>
    public readonly int Generation = entity.IsAlive() ? entity.Generation : 0;

    [MemberNotNullWhen(true, nameof(Entity))]
    public bool IsAlive => Entity is not null && Entity.IsAlive && Generation == Entity.Generation;

    /// <summary>The remembered entity, alive or not.</summary>
    public static implicit operator Entity?(AliveEntity entity) => entity.Entity;

    /// <summary>Whether both remember the same slot, even for different tenants.</summary>
    public bool Equals(AliveEntity other) => ReferenceEquals(Entity, other.Entity);

    public override bool Equals(object? obj) => obj is AliveEntity other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(Entity, Generation);
}
