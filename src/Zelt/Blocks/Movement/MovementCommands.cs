using ZeltFramework.Core;

namespace Commands;

[Documentation("Character", "Lets the entity go or stop")]
public struct SetMoveCommand : ICommand
{
    public bool Move;
}

[Documentation("Character", "The entity goes on, as fast as it may go now")]
public struct UpdateMoveSpeedCommand : ICommand;

[Documentation("Character", "Physics", "Puts all bodies of the entity on a physics layer")]
public struct SetPhysicsLayerCommand : ICommand
{
    public int Layer;
}
