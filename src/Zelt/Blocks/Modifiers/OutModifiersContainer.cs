namespace Components;

/// <summary>Modifiers for values that are not stored here. The last result is kept and returned again for the same value.</summary>
/// <typeparam name="T">The type of the modifiers.</typeparam>
/// <typeparam name="U">The type of the numbers that they change.</typeparam>
public sealed class OutModifiersContainer<T, U> : OwnedModifiers<T, U> where T : IModifier<U> where U : struct
{
    private U previousIncomingValue;
    private U calculatedValue;

    public void GetCalculatedValue(ref U value)
    {
        if (IsDirty || !EqualityComparer<U>.Default.Equals(value, previousIncomingValue))
        {
            previousIncomingValue = value;
            Apply(ref value);
            calculatedValue = value;
            IsDirty = false;
        }

        value = calculatedValue;
    }

    /// <summary>
    /// Does nothing when this modifier was added already, or when the owner has another one with the same type of calculation.
    /// </summary>
    public void AddUniqueModifier(Guid owner, T modifier)
    {
        var guid = modifier.ModifierGuid;
        AddUnless(entry => entry.ModifiersOwner == owner || entry.Modifier.ModifierGuid == guid, owner, modifier);
    }

    public void RemoveModifier(Guid owner, T modifier) => RemoveOf(modifier, owner, unique: false);
}
