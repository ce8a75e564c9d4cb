namespace Components;

// An owner is the Guid of the source that has added a modifier, so that all modifiers from one source can be removed together.

public interface IResetModifiers
{
    /// <summary>Removes all modifiers.</summary>
    void Reset();
}

/// <summary>A number that can have modifiers.</summary>
public interface IMofifiersProcessor<T> : IResetModifiers
{
    void AddModifier(Guid owner, IModifier<T> modifier);

    /// <summary>Does nothing when this modifier was added already, by any owner.</summary>
    void AddUniqueModifier(Guid owner, IModifier<T> modifier);

    /// <param name="unique">Removes the modifier only once, even if this owner has added it several times.</param>
    void RemoveModifier(Guid owner, IModifier<T> modifier, bool unique);

    /// <param name="unique">Removes only one modifier for each type of calculation.</param>
    void RemoveModifier(Guid modifierGUID, bool unique);

    /// <summary>Removes all modifiers of one kind.</summary>
    /// <inheritdoc cref="RemoveModifier(Guid, bool)"/>
    void RemoveModifier(int modifierID, bool unique);

    /// <summary>Sets the number's identifier and its value without modifiers. Existing modifiers stay.</summary>
    void Setup(int key, T baseValue);

    IEnumerable<IModifier<T>> GetModifiers();

    /// <summary>Call it after changing a modifier that was added already.</summary>
    void SetIsDirty();

    T GetForceCalculatedValue { get; }
}

/// <summary>Several numbers that can have modifiers, told apart by keys.</summary>
public interface IMofifiersCompositeProcessor<T> : IResetModifiers
{
    void AddModifier(int key, Guid owner, IModifier<T> modifier);

    void AddUniqueModifier(int key, Guid owner, IModifier<T> modifier);

    void RemoveModifier(int key, Guid owner, IModifier<T> modifier);
}

/// <summary>Applies modifiers to values that it does not store.</summary>
public interface IOutCompositeModifier<T> : IMofifiersCompositeProcessor<T>
{
    void Calculate(int key, ref T value);
}
