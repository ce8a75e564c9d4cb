using ZeltFramework.Core;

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
