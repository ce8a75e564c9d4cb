using System.Numerics;
using ZeltFramework.Core;

namespace Components;

/// <summary>A number and its maximum. Modifiers change the maximum, and the number keeps its share of it.</summary>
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

    /// <summary>May exceed the maximum.</summary>
    public void SetValue(T value) => Value = value;

    /// <summary>Stops at the maximum, but not at 0.</summary>
    public void ChangeValue(T value) => Value = T.Min(Value + value, CalculatedMaxValue);

    public void AddModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddModifier(owner, modifier));

    public void AddUniqueModifier(Guid owner, IModifier<T> modifier) => Modify(modifiers => modifiers.AddUniqueModifier(owner, modifier));

    public void RemoveModifier(Guid owner, IModifier<T> modifier, bool unique) =>
        Modify(modifiers => modifiers.RemoveModifier(owner, modifier, unique));

    public void RemoveModifier(Guid modifierGUID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierGUID, unique));

    public void RemoveModifier(int modifierID, bool unique) => Modify(modifiers => modifiers.RemoveModifier(modifierID, unique));

    public IEnumerable<IModifier<T>> GetModifiers() => modifiersContainer.GetModifiers();

    public void SetIsDirty() => modifiersContainer.SetDirty();

    /// <summary>Drops all modifiers.</summary>
    public virtual void Reset() => modifiersContainer.Reset();

    /// <summary>Drops all modifiers; value and maximum stay.</summary>
    public void Dispose() => modifiersContainer.Clear();

    internal void Modify(Action<ModifiersContainer<T>> change)
    {
        var oldMaximum = CalculatedMaxValue;
        change(modifiersContainer);

        // Multiplied first, and in double precision: a whole number that stays the same must not lose a point.
        Value = oldMaximum > T.Zero
            ? T.CreateTruncating(double.CreateChecked(Value) * double.CreateChecked(CalculatedMaxValue) / double.CreateChecked(oldMaximum))
            : CalculatedMaxValue;
    }
}

/// <summary>Its modifiers act one on the result of the other. A reset fills it up.</summary>
public sealed class ModifiableFloatCounter : ModifiableFloatCounterGeneric<ModifiersFloatContainer>;

[Documentation("Zelt", "Counters", "A counter whose container has its own way to calculate. A reset fills it up.")]
public class ModifiableFloatCounterGeneric<T>() : ModifiableCounter<float>(new T()) where T : ModifiersContainer<float>, new()
{
    public override void Reset()
    {
        base.Reset();
        SetValue(CalculatedMaxValue);
    }
}

/// <summary>A reset leaves its value alone.</summary>
public sealed class ModifiableIntCounter() : ModifiableCounter<int>(new ModifiersIntContainer());
