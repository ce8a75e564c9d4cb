using ZeltFramework.Core;

namespace Commands;

[Documentation("Camera", "Tells the camera whom to follow; without a target it stays where it is")]
public struct SetFollowTargetCommand : ICommand
{
    public Entity? Target;
}
