using ZeltFramework.Core;
using ZeltFramework.Core.Helpers;

namespace Components;

/// <summary>A counter with a maximum that modifiers can change.</summary>
public interface ICounterModifiable<T> : ICounter<T>, IMofifiersProcessor<T>
{
    /// <summary>The start value of a counter that is a component. Other counters return their current value.</summary>
    T SetupValue { get; }
}

public interface IBaseValue<T> : ICounter<T>
{
    T GetBaseValue { get; }

    void SetupBaseValue(T newBaseValue);
}

public interface IMaxValue<T>
{
    T MaxValue { get; }
}

/// <summary>
/// A counter with a second identifier that others may share.
/// <see cref="Commands.AddCounterModifierBySubIDCommand{T}"/> changes all of them that take modifiers.
/// </summary>
public interface ISubCounter : ICounter
{
    int SubId { get; }
}

/// <summary>A counter whose changes can be subscribed to.</summary>
public interface IReactiveCounter<T> : ICounter<T>
{
    ReactiveValue<T> ReactiveValue { get; }
}

/// <summary>Several numbers with one identifier, told apart by a key.</summary>
public interface ICompositeCounter<T> : ICounter
{
    T GetValue(int key);

    void SetValue(int key, T value);

    /// <summary>Adds to the value.</summary>
    void ChangeValue(int key, T value);
}
