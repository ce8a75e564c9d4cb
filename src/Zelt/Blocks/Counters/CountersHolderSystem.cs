using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Zelt", "Counters", "Registers the entity's counters, and adds or removes their modifiers by command")]
public sealed class CountersHolderSystem : BaseSystem, ICountersHolderSystem
{
    [Required] private CountersHolderComponent countersHolder = null!;

    public override void InitSystem()
    {
        foreach (var counter in Owner.GetComponentsByType<ICounter>())
            countersHolder.AddCounter(counter);
    }

    public void CommandReact(ComponentReactByTypeCommand<ICounter> command) => countersHolder.AddCounter(command.Value);

    public void CommandReact(RemoveComponentReactByTypeCommand<ICounter> command) => countersHolder.RemoveCounter(command.Value);

    public void CommandReact(AddCounterModifierCommand<float> command) =>
        AddModifier(command.Id, command.Owner, command.Modifier, command.IsUnique);

    public void CommandReact(AddCounterModifierCommand<int> command) =>
        AddModifier(command.Id, command.Owner, command.Modifier, command.IsUnique);

    public void CommandReact(AddCounterModifierBySubIDCommand<float> command)
    {
        foreach (var (id, counter) in countersHolder.Counters)
        {
            if (counter is ISubCounter sub && sub.SubId == command.Id && counter is ICounterModifiable<float>)
                AddModifier(id, command.Owner, command.Modifier, command.IsUnique);
        }
    }

    public void CommandReact(RemoveCounterModifierCommand<float> command) => RemoveModifier(command.Id, command.Owner, command.Modifier);

    public void CommandReact(RemoveCounterModifierCommand<int> command) => RemoveModifier(command.Id, command.Owner, command.Modifier);

    public void CommandReact(ResetCountersCommand command) => countersHolder.ResetCounters();

    /// <summary>Does nothing for a counter that takes no modifiers for numbers of type T.</summary>
    private void AddModifier<T>(int counterId, Guid owner, IModifier<T> modifier, bool isUnique)
    {
        if (countersHolder.GetCounter<ICounterModifiable<T>>(counterId) is not { } counter)
            return;

        if (isUnique)
            counter.AddUniqueModifier(owner, modifier);
        else
            counter.AddModifier(owner, modifier);
    }

    private void RemoveModifier<T>(int counterId, Guid owner, IModifier<T> modifier) =>
        countersHolder.GetCounter<ICounterModifiable<T>>(counterId)?.RemoveModifier(owner, modifier, unique: false);
}
