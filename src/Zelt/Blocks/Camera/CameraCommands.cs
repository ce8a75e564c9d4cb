using ZeltFramework.Core;

namespace Commands;

[Documentation("Camera", "Makes the camera follow the target; without a target it stays where it is")]
public struct SetFollowTargetCommand : ICommand
{
    public Entity? Target;
}
