using System.Numerics;

namespace Components;

/// <summary>Modifiers with the same Guid are equal, whatever they calculate.</summary>
public abstract class BaseModifier<T> : IModifier<T> where T : struct, INumber<T>
{
    public abstract T GetValue { get; set; }

    public abstract ModifierCalculationType GetCalculationType { get; set; }

    public abstract ModifierValueType GetModifierType { get; set; }

    public abstract Guid ModifierGuid { get; set; }

    public abstract int ModifierID { get; set; }

    public void Modify(ref T currentMod) =>
        currentMod = ModifiersCalculation.GetResult(currentMod, GetValue, GetCalculationType, GetModifierType);

    public override bool Equals(object? obj) => obj is BaseModifier<T> other && other.ModifierGuid == ModifierGuid;

    public override int GetHashCode() => ModifierGuid.GetHashCode();
}
