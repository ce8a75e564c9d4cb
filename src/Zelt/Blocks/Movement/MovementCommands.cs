using ZeltFramework.Core;

namespace Commands;

[Documentation("Character", "Starts or stops the entity's movement")]
public struct SetMoveCommand : ICommand
{
    public bool Move;
}

[Documentation("Character", "Makes the entity move, or move on, at its current speed")]
public struct UpdateMoveSpeedCommand : ICommand;

[Documentation("Character", "Physics", "Puts all bodies of the entity on a physics layer")]
public struct SetPhysicsLayerCommand : ICommand
{
    public int Layer;
}
