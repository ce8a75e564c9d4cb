using ZeltFramework.Core;

namespace Commands;

public struct SetMoveCommand : ICommand
{
    public bool Move;
}

public struct UpdateMoveSpeedCommand : ICommand;

public struct SetPhysicsLayerCommand : ICommand
{
    public int Layer;
}

/// <summary>One enemy of the crowd has stopped another one.</summary>
public struct StoppedCommand : IGlobalCommand
{
    public Entity Stopped;
    public Entity Obstacle;
}

/// <summary>The unit has moved down one place in its column; a dead neighbour means none.</summary>
public struct UpdateAboveContactCommand : ICommand
{
    public AliveEntity Under;
    public AliveEntity Right;
    public AliveEntity Left;
}

/// <summary>To a dying unit: the barrier that slows it down, and has to let go of it.</summary>
public struct RemoveSlowDownEffectCommand : ICommand
{
    public Entity Target;
}

/// <summary>To the camera; without a target it stays where it is.</summary>
public struct SetFollowTargetCommand : ICommand
{
    public Entity? Target;
}
