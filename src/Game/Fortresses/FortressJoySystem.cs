using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Lets the fortress jump for joy when the hero has died before it.</summary>
public sealed class FortressJoySystem : ViewPartSystem<VictoryJump>, IReactGlobalCommand<PlayerDeadCommand>
{
    public void CommandGlobalReact(PlayerDeadCommand command)
    {
        if (!Owner.ContainsMask<IsDeadTagComponent>())
            part?.Play();
    }
}
