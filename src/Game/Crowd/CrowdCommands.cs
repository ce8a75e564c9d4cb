using ZeltFramework.Core;

namespace Commands;

/// <summary>An enemy of the crowd has run into another one, which stops it, or still waits behind it and may climb it now.</summary>
[Documentation("Movement", "Raise when entity stopped")]
public struct StoppedCommand : IGlobalCommand
{
    public Entity Stopped;
    public Entity Obstacle;
}

/// <remarks>Neighbours that are dead count as missing.</remarks>
[Documentation("Character", "To a unit that moves down one place in its column: its new neighbours")]
public struct UpdateAboveContactCommand : ICommand
{
    public AliveEntity Under;
    public AliveEntity Right;
    public AliveEntity Left;
}

[Documentation("FX", "To a dying unit: stop slowing the target down")]
public struct RemoveSlowDownEffectCommand : ICommand
{
    public Entity Target;
}
