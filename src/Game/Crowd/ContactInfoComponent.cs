using ZeltFramework.Core;

namespace Components;

/// <remarks>Neighbours link to each other, but the links to a dead unit stay: always check that a neighbour is alive.</remarks>
[Documentation("Enemy", "On each unit of the crowd: its neighbours")]
public sealed class ContactInfoComponent : BaseComponent, IDisposable
{
    /// <summary>The unit that stands on this one.</summary>
    [NonSerialized] public AliveEntity Above;

    /// <summary>The neighbour towards the tower.</summary>
    [NonSerialized] public AliveEntity Left;

    /// <summary>The unit on which this one stands; none means the road.</summary>
    [NonSerialized] public AliveEntity Under;

    [NonSerialized] public AliveEntity Right;

    public void Dispose() => Above = Left = Under = Right = default;
}
