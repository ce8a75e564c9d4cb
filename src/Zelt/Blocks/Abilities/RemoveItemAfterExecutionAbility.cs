using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Destroys the entity a few frames after its ability was used")]
public sealed class RemoveItemAfterExecutionAbility : BaseSystem, IReactCommand<AbilityWasExecutedCommand>
{
    private const int Delay = 3;

    private bool isLeaving;

    public override void InitSystem()
    {
    }

    public void CommandReact(AbilityWasExecutedCommand command)
    {
        if (isLeaving)
            return;

        isLeaving = true;
        GameEngine.Current.MainThread.Forget(Leave(Owner.GetAliveEntity()));
    }

    private static async Task Leave(AliveEntity item)
    {
        await GameEngine.Current.MainThread.Frames(Delay);
        if (item.IsAlive)
            item.Entity.ZeltDestroyEndOfFrame();
    }
}
