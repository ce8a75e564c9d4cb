using ZeltFramework.Core;

namespace Components;

/// <remarks>Links come in pairs, but nobody undoes those of the dead: a neighbour counts only while it lives.</remarks>
[Documentation("Enemy", "On each unit of the crowd: who touches it")]
public sealed class ContactInfoComponent : BaseComponent, IDisposable
{
    /// <summary>Who stands on this unit.</summary>
    [NonSerialized] public AliveEntity Above;

    /// <summary>The neighbour towards the tower.</summary>
    [NonSerialized] public AliveEntity Left;

    /// <summary>On whom this unit stands; nobody means the road.</summary>
    [NonSerialized] public AliveEntity Under;

    [NonSerialized] public AliveEntity Right;

    public void Dispose() => Above = Left = Under = Right = default;
}
