using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Global", "Updates the number on a counter's widget when a price is paid or a reward arrives")]
public sealed class GlobalUICountersSystem : BaseSystem, IReactGlobalCommand<UpdateVisualRewardCounterCommand>,
    IReactCommand<AfterCommand<UpdateVisualRewardCounterCommand>>
{
    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(UpdateVisualRewardCounterCommand command)
    {
        if (CounterUITagComponent.FindWidget(command.CounterID, Owner.World) is not { } widget)
            return;

        var counter = CounterOf(widget, command.CounterID);
        var before = counter.Value;
        counter.ChangeValue(command.Amount);
        widget.Command(new DiffCounterCommand<int> { Id = command.CounterID, Value = before + command.Amount, PreviousValue = before });
        Owner.Command(new AfterCommand<UpdateVisualRewardCounterCommand> { Value = command });
    }

    public void CommandReact(AfterCommand<UpdateVisualRewardCounterCommand> command)
    {
        var counterId = command.Value.CounterID;
        if (CounterUITagComponent.FindWidget(counterId, Owner.World) is { } widget)
            widget.AsActor().WriteNumber(CounterOf(widget, counterId).Value, static number => $"{number:0}");
    }

    private static ICounter<int> CounterOf(Entity widget, int counterId) =>
        widget.GetOrAddComponent<CountersHolderComponent>().GetOrAddIntCounter(counterId);
}
