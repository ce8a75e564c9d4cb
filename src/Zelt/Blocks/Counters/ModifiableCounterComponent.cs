using System.Numerics;
using Commands;
using ZeltFramework.Core;

namespace Components;

/// <summary>
/// A number of an entity, with a maximum that modifiers can change. With IsReactive, it sends the entity
/// a <see cref="DiffCounterCommand{T}"/> with every change.
/// </summary>
public abstract class ModifiableCounterComponent<T>(ModifiableCounter<T> counter)
    : BaseComponent, ICounterModifiable<T>, IMaxValue<T>, IDisposable
    where T : struct, INumber<T>
{
    public abstract int Id { get; }

    /// <summary>The value and the maximum that the component starts with.</summary>
    public abstract T SetupValue { get; }

    public T Value => counter.Value;

    public T CalculatedMaxValue => counter.CalculatedMaxValue;

    T IMaxValue<T>.MaxValue => CalculatedMaxValue;

    public T GetForceCalculatedValue => counter.GetForceCalculatedValue;

    public bool IsReactive { get; set; }

    public void SetReactive(bool state) => IsReactive = state;

    public override void Init() => Setup(SetupValue);

    /// <summary>Sets value and maximum without reporting it. Modifiers stay.</summary>
    public void Setup(T baseValue) => Setup(Id, baseValue);

    public void Setup(int key, T baseValue) => counter.Setup(key, baseValue);

    /// <summary>The value may be above the maximum.</summary>
    public void SetValue(T value)
    {
        var previous = Value;
        counter.SetValue(value);
        TellChange(previous);
    }

    /// <summary>The result is limited by the maximum, but may be below 0.</summary>
    public void ChangeValue(T value)
    {
        var previous = Value;
        counter.ChangeValue(value);
        TellChange(previous);
    }

    public void AddModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddModifier(owner, modifier));

    public void AddUniqueModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddUniqueModifier(owner, modifier));

    public void RemoveModifier(Guid owner, IModifier<T> modifier, bool unique) =>
        Modify(modifiers => modifiers.RemoveModifier(owner, modifier, unique));

    public void RemoveModifier(Guid modifierGUID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierGUID, unique));

    public void RemoveModifier(int modifierID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierID, unique));

    public IEnumerable<IModifier<T>> GetModifiers() => counter.GetModifiers();

    public void SetIsDirty() => counter.SetIsDirty();

    /// <summary>Removes all modifiers without reporting it. A float counter also gets its maximum as value.</summary>
    public void Reset() => counter.Reset();

    /// <summary>Removes all modifiers without reporting it, and without changing value and maximum.</summary>
    public virtual void Dispose() => counter.Dispose();

    /// <summary>The command that reports a change from the old value to the current one.</summary>
    public DiffCounterCommand<T> GetDiffCommand(T oldValue) =>
        new() { Id = Id, Value = Value, PreviousValue = oldValue, MaxValue = CalculatedMaxValue };

    /// <summary>True when the value differs from the old one.</summary>
    public bool CheckModifiedDiff(T oldValue, out DiffCounterCommand<T> result)
    {
        var isModified = Value != oldValue;
        result = isModified ? GetDiffCommand(oldValue) : default;
        return isModified;
    }

    // Reported even when the value is the same, since the maximum may have changed.
    private void Modify(Action<ModifiersContainer<T>> change)
    {
        var previous = Value;
        counter.Modify(change);
        if (IsReactive)
            Owner.Command(GetDiffCommand(previous));
    }

    private void TellChange(T previous)
    {
        if (IsReactive && CheckModifiedDiff(previous, out var change))
            Owner.Command(change);
    }
}

[Documentation("Counters", "Modifiers", "Zelt",
    "this component is base for all counters components with modifiable values. this component holds modifier container")]
public abstract class ModifiableFloatCounterComponent() : ModifiableCounterComponent<float>(new ModifiableFloatCounter()), IPoolableComponent;

/// <remarks>Each modifier works on the base value, not on the result of the one before.</remarks>
[Documentation("Counters", "Modifiers", "Zelt",
    "this component is base for all counters components with modifiable values. this component holds modifier container")]
public abstract class ModifiableFloatOnBaseValueCounterComponent()
    : ModifiableCounterComponent<float>(new ModifiableFloatCounterGeneric<BaseValueModifiersFloatContainer>()), IPoolableComponent;

[Documentation("Counters", "Modifiers", "Zelt",
    "this component is base for all counters components with modifiable values. this component holds modifier container")]
public abstract class ModifiableIntCounterComponent() : ModifiableCounterComponent<int>(new ModifiableIntCounter()), IBaseValue<int>
{
    public int GetBaseValue => SetupValue;

    public void SetupBaseValue(int newBaseValue) => Setup(newBaseValue);
}
