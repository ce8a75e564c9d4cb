namespace Components;

/// <summary>Modifiers for values that pass through. The same value again gets the same answer without a calculation.</summary>
/// <typeparam name="T">The modifiers.</typeparam>
/// <typeparam name="U">The number that they change.</typeparam>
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

    /// <summary>An owner has one modifier for each calculation at most, and each modifier one owner.</summary>
    public void AddUniqueModifier(Guid owner, T modifier)
    {
        var guid = modifier.ModifierGuid;
        AddUnless(entry => entry.ModifiersOwner == owner || entry.Modifier.ModifierGuid == guid, owner, modifier);
    }

    public void RemoveModifier(Guid owner, T modifier) => RemoveOf(modifier, owner, unique: false);
}
