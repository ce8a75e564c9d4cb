using ZeltFramework.Core;
using ZeltFramework.Core.Helpers;

namespace Components;

/// <summary>A counter whose maximum modifiers change.</summary>
public interface ICounterModifiable<T> : ICounter<T>, IMofifiersProcessor<T>
{
    /// <summary>What the counter starts with.</summary>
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

/// <summary>One of several counters that a modifier reaches together, by an identifier that they share.</summary>
public interface ISubCounter : ICounter
{
    int SubId { get; }
}

/// <summary>A counter that subscribers can follow.</summary>
public interface IReactiveCounter<T> : ICounter<T>
{
    ReactiveValue<T> ReactiveValue { get; }
}

/// <summary>Several numbers under one identifier.</summary>
public interface ICompositeCounter<T> : ICounter
{
    T GetValue(int key);

    void SetValue(int key, T value);

    /// <summary>Adds to the value.</summary>
    void ChangeValue(int key, T value);
}
