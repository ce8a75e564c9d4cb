using System.Numerics;
using Commands;
using ZeltFramework.Core;

namespace Components;

/// <summary>
/// A number of an entity with a maximum that modifiers change. A reactive one tells the entity of every change with a
/// <see cref="DiffCounterCommand{T}"/>.
/// </summary>
public abstract class ModifiableCounterComponent<T>(ModifiableCounter<T> counter)
    : BaseComponent, ICounterModifiable<T>, IMaxValue<T>
    where T : struct, INumber<T>
{
    public abstract int Id { get; }

    /// <summary>The value and its maximum when the component starts.</summary>
    public abstract T SetupValue { get; }

    public T Value => counter.Value;

    public T CalculatedMaxValue => counter.CalculatedMaxValue;

    T IMaxValue<T>.MaxValue => CalculatedMaxValue;

    public T GetForceCalculatedValue => counter.GetForceCalculatedValue;

    public bool IsReactive { get; set; }

    public override void Init() => Setup(SetupValue);

    /// <summary>Gives value and maximum a new start, unheard. Modifiers stay.</summary>
    public void Setup(T baseValue) => Setup(Id, baseValue);

    public void Setup(int key, T baseValue) => counter.Setup(key, baseValue);

    /// <summary>May exceed the maximum.</summary>
    public void SetValue(T value)
    {
        var previous = Value;
        counter.SetValue(value);
        if (Value != previous)
            Tell(previous);
    }

    /// <summary>Stops at the maximum, but not at 0.</summary>
    public void ChangeValue(T value)
    {
        var previous = Value;
        counter.ChangeValue(value);
        if (Value != previous)
            Tell(previous);
    }

    public void AddModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddModifier(owner, modifier));

    public void AddUniqueModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddUniqueModifier(owner, modifier));

    public void RemoveModifier(Guid owner, IModifier<T> modifier, bool unique) =>
        Modify(modifiers => modifiers.RemoveModifier(owner, modifier, unique));

    public void RemoveModifier(Guid modifierGUID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierGUID, unique));

    public void RemoveModifier(int modifierID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierID, unique));

    public IEnumerable<IModifier<T>> GetModifiers() => counter.GetModifiers();

    public void SetIsDirty() => counter.SetIsDirty();

    /// <summary>Drops all modifiers, unheard.</summary>
    public void Reset() => counter.Reset();

    // The maximum may have changed even where the value has not.
    private void Modify(Action<ModifiersContainer<T>> change)
    {
        var previous = Value;
        counter.Modify(change);
        Tell(previous);
    }

    private void Tell(T previous)
    {
        if (IsReactive)
            Owner.Command(new DiffCounterCommand<T> { Id = Id, Value = Value, PreviousValue = previous, MaxValue = CalculatedMaxValue });
    }
}

[Documentation("Counters", "Modifiers", "Zelt",
    "this component is base for all counters components with modifiable values. this component holds modifier container")]
public abstract class ModifiableFloatCounterComponent() : ModifiableCounterComponent<float>(new ModifiableFloatCounter()), IPoolableComponent;

/// <remarks>Each of its modifiers changes the base value as if it were alone.</remarks>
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
