using System.Numerics;
using ZeltFramework.Core;

namespace Components;

/// <summary>A number and its maximum. When modifiers change the maximum, the number changes in proportion.</summary>
public abstract class ModifiableCounter<T>(ModifiersContainer<T> modifiersContainer) : ICounterModifiable<T>, IDisposable
    where T : struct, INumber<T>
{
    public int Id { get; set; }

    public T Value { get; private set; }

    public T SetupValue => Value;

    public T CalculatedMaxValue => modifiersContainer.GetCalculatedValue();

    public T GetForceCalculatedValue => modifiersContainer.GetForceCalculatedValue();

    public void Setup(int key, T baseValue)
    {
        Id = key;
        modifiersContainer.SetBaseValue(baseValue);
        Value = baseValue;
    }

    /// <summary>The value may be above the maximum.</summary>
    public void SetValue(T value) => Value = value;

    /// <summary>The result is limited by the maximum, but may be below 0.</summary>
    public void ChangeValue(T value) => Value = T.Min(Value + value, CalculatedMaxValue);

    public void AddModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddModifier(owner, modifier));

    public void AddUniqueModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddUniqueModifier(owner, modifier));

    public void RemoveModifier(Guid owner, IModifier<T> modifier, bool unique) =>
        Modify(modifiers => modifiers.RemoveModifier(owner, modifier, unique));

    public void RemoveModifier(Guid modifierGUID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierGUID, unique));

    public void RemoveModifier(int modifierID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierID, unique));

    public IEnumerable<IModifier<T>> GetModifiers() => modifiersContainer.GetModifiers();

    public void SetIsDirty() => modifiersContainer.SetDirty();

    /// <summary>Removes all modifiers.</summary>
    public virtual void Reset() => modifiersContainer.Reset();

    /// <summary>Removes all modifiers without changing value and maximum.</summary>
    public void Dispose() => modifiersContainer.Clear();

    internal void Modify(Action<ModifiersContainer<T>> change)
    {
        var oldMaximum = CalculatedMaxValue;
        change(modifiersContainer);

        // Multiplies first, and in double precision: otherwise a whole number could lose a point although the maximum stays the same.
        Value = oldMaximum > T.Zero
            ? T.CreateTruncating(double.CreateChecked(Value) * double.CreateChecked(CalculatedMaxValue) / double.CreateChecked(oldMaximum))
            : CalculatedMaxValue;
    }
}

/// <summary>Each modifier works on the result of the one before. A reset sets the value to the maximum.</summary>
public sealed class ModifiableFloatCounter : ModifiableFloatCounterGeneric<ModifiersFloatContainer>;

[Documentation("Zelt", "Counters", "A counter that calculates with the modifiers container T. A reset sets the value to the maximum.")]
public class ModifiableFloatCounterGeneric<T>() : ModifiableCounter<float>(new T()) where T : ModifiersContainer<float>, new()
{
    public override void Reset()
    {
        base.Reset();
        SetValue(CalculatedMaxValue);
    }
}

/// <summary>A reset does not change the value.</summary>
public sealed class ModifiableIntCounter() : ModifiableCounter<int>(new ModifiersIntContainer());
