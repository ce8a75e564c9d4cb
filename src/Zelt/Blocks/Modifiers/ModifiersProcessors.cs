namespace Components;

// An owner is the Guid of whoever applied a modifier. All that one source has applied can be taken back with it.

public interface IResetModifiers
{
    /// <summary>Drops all modifiers.</summary>
    void Reset();
}

/// <summary>Takes modifiers for one number.</summary>
public interface IMofifiersProcessor<T> : IResetModifiers
{
    void AddModifier(Guid owner, IModifier<T> modifier);

    /// <summary>Does nothing when the same modifier is there already, whoever applied it.</summary>
    void AddUniqueModifier(Guid owner, IModifier<T> modifier);

    /// <param name="unique">Once at most, however often this owner has applied it.</param>
    void RemoveModifier(Guid owner, IModifier<T> modifier, bool unique);

    /// <param name="unique">Once at most for each calculation.</param>
    void RemoveModifier(Guid modifierGUID, bool unique);

    /// <summary>Removes modifiers of one kind.</summary>
    /// <inheritdoc cref="RemoveModifier(Guid, bool)"/>
    void RemoveModifier(int modifierID, bool unique);

    /// <summary>Names the number and gives it its value without modifiers. Those that it has stay.</summary>
    void Setup(int key, T baseValue);

    IEnumerable<IModifier<T>> GetModifiers();

    /// <summary>For whoever has changed a modifier that is in use.</summary>
    void SetIsDirty();

    T GetForceCalculatedValue { get; }
}

/// <summary>Takes modifiers for several numbers, which their users tell apart by keys of their own.</summary>
public interface IMofifiersCompositeProcessor<T> : IResetModifiers
{
    void AddModifier(int key, Guid owner, IModifier<T> modifier);

    void AddUniqueModifier(int key, Guid owner, IModifier<T> modifier);

    void RemoveModifier(int key, Guid owner, IModifier<T> modifier);
}

/// <summary>Changes values that pass through.</summary>
public interface IOutCompositeModifier<T> : IMofifiersCompositeProcessor<T>
{
    void Calculate(int key, ref T value);
}
