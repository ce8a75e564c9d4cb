using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Resources", "Rewards", "Adds each reward to the player's counter at once, and then shows it")]
public sealed class GlobalCounterRewardSystem : BaseSystem, IReactGlobalCommand<GlobalResourceRewardCommand>
{
    [Single] public PlayerTagComponent PlayerTagComponent = null!;
    [Required] public DrawRuleEntitiesHolderComponent DrawRuleEntitiesHolderComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(GlobalResourceRewardCommand command)
    {
        var counter = PlayerTagComponent.Owner.GetComponent<CountersHolderComponent>().GetOrAddIntCounter(command.CounterID);
        var previous = counter.Value;
        counter.ChangeValue(command.Amount);
        DrawRuleEntitiesHolderComponent.Draw(new DrawGlobalResourceRewardCommand
        {
            GlobalResourceRewardCommand = command,
            PreviousValue = previous,
            CurrentValue = counter.Value,
        });
    }
}
