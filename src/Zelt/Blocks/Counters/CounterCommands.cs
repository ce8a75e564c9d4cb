using Components;
using ZeltFramework.Core;

namespace Commands;

/// <remarks>
/// <see cref="MaxValue"/> is 0 for a counter without a limit. A <see cref="Components.SimpleIntCounterWithDiffBaseComponent"/> sends the
/// command just before the change.
/// </remarks>
[Documentation("Zelt", "A counter of the entity has changed")]
public struct DiffCounterCommand<T> : ICommand where T : struct
{
    public int Id;
    public T Value;
    public T PreviousValue;
    public T MaxValue;
}

[Documentation("Zelt", "Counters", "Adds a modifier to a counter of the entity")]
public struct AddCounterModifierCommand<T> : ICommand where T : struct
{
    public int Id;
    public Guid Owner;
    public IModifier<T> Modifier;
    public bool IsUnique;
}

[Documentation("Zelt", "Counters", "Adds a float modifier to every counter of the entity that has this sub-identifier")]
public struct AddCounterModifierBySubIDCommand<T> : ICommand where T : struct
{
    public int Id;
    public Guid Owner;
    public IModifier<T> Modifier;
    public bool IsUnique;
}

[Documentation("Zelt", "Counters", "Removes a modifier from a counter of the entity")]
public struct RemoveCounterModifierCommand<T> : ICommand where T : struct
{
    public int Id;
    public Guid Owner;
    public IModifier<T> Modifier;
}

public struct ResetCountersCommand : ICommand;

/// <summary>
/// Changes the number on the counter's widget by this amount. Sent at once when the player pays or sells something, and for a reward when
/// its coins arrive.
/// </summary>
[Documentation("Counters", "Visual", "Rewards", "we send this command to update visual ui counter, after visual scenario")]
public struct UpdateVisualRewardCounterCommand : IGlobalCommand
{
    public int CounterID;
    public int Amount;
}

/// <summary>The commands that the system for an entity's counters reacts to.</summary>
public interface ICountersHolderSystem : IReactCommand<AddCounterModifierCommand<float>>, IReactCommand<AddCounterModifierCommand<int>>,
    IReactCommand<AddCounterModifierBySubIDCommand<float>>, IReactCommand<RemoveCounterModifierCommand<float>>,
    IReactCommand<RemoveCounterModifierCommand<int>>, IReactCommand<ComponentReactByTypeCommand<ICounter>>,
    IReactCommand<RemoveComponentReactByTypeCommand<ICounter>>, IReactCommand<ResetCountersCommand>;
