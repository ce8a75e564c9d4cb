using Components;
using ZeltFramework.Core;

namespace Commands;

/// <summary>A counter of the entity has changed. <see cref="MaxValue"/> is 0 for a counter without a limit.</summary>
public struct DiffCounterCommand<T> : ICommand where T : struct
{
    public int Id;
    public T Value;
    public T PreviousValue;
    public T MaxValue;
}

public struct AddCounterModifierCommand<T> : ICommand where T : struct
{
    public int Id;
    public Guid Owner;
    public IModifier<T> Modifier;
    public bool IsUnique;
}

/// <summary>To every counter with this sub-identifier.</summary>
public struct AddCounterModifierBySubIDCommand<T> : ICommand where T : struct
{
    public int Id;
    public Guid Owner;
    public IModifier<T> Modifier;
    public bool IsUnique;
}

public struct RemoveCounterModifierCommand<T> : ICommand where T : struct
{
    public int Id;
    public Guid Owner;
    public IModifier<T> Modifier;
}

public struct ResetCountersCommand : ICommand;

/// <summary>What the system that keeps an entity's counters hears.</summary>
public interface ICountersHolderSystem : IReactCommand<AddCounterModifierCommand<float>>, IReactCommand<AddCounterModifierCommand<int>>,
    IReactCommand<AddCounterModifierBySubIDCommand<float>>, IReactCommand<RemoveCounterModifierCommand<float>>,
    IReactCommand<RemoveCounterModifierCommand<int>>, IReactCommand<ComponentReactByTypeCommand<ICounter>>,
    IReactCommand<RemoveComponentReactByTypeCommand<ICounter>>, IReactCommand<ResetCountersCommand>;
