namespace Components;

/// <summary>
/// Modifiers with their owners, in the order in which they are applied: by type of calculation, then in the order in which they were added.
/// </summary>
/// <typeparam name="T">The type of the modifiers.</typeparam>
/// <typeparam name="U">The type of the numbers that they change.</typeparam>
public abstract class OwnedModifiers<T, U> where T : IModifier<U>
{
    // Empty until the lists are first needed: most numbers never get a modifier.
    private List<OwnerModifier>[] modifiers = [];

    /// <summary>One list for each type of calculation. The lists show later changes.</summary>
    public IReadOnlyList<IReadOnlyList<OwnerModifier>> Modifiers => Lists;

    /// <summary>Whether the last result is out of date.</summary>
    protected bool IsDirty { get; set; }

    /// <summary>The modifiers must not change while they are being enumerated.</summary>
    public IEnumerable<T> GetModifiers()
    {
        foreach (var list in modifiers)
        {
            foreach (var entry in list)
                yield return entry.Modifier;
        }
    }

    public bool Contains(Func<T, bool> predicate) => GetModifiers().Any(predicate);

    public void AddModifier(Guid owner, T modifier)
    {
        WithCalculationOf(modifier).Add(new(owner, modifier));
        IsDirty = true;
    }

    /// <summary>Removes all modifiers that this owner has added.</summary>
    public void RemoveModifier(Guid modifierOwner) => Remove(entry => entry.ModifiersOwner == modifierOwner, unique: false);

    /// <summary>Removes all modifiers. The last result stays valid until something else changes.</summary>
    public void Clear()
    {
        foreach (var list in modifiers)
            list.Clear();
    }

    /// <summary>Removes all modifiers and lets the result be calculated again.</summary>
    public void Reset()
    {
        Clear();
        IsDirty = true;
    }

    protected void Apply(ref U value)
    {
        foreach (var list in modifiers)
        {
            foreach (var entry in list)
                entry.Modifier.Modify(ref value);
        }
    }

    protected void AddUnless(Predicate<OwnerModifier> isThere, Guid owner, T modifier)
    {
        if (!WithCalculationOf(modifier).Exists(isThere))
            AddModifier(owner, modifier);
    }

    /// <param name="unique">Removes only the first one that is found.</param>
    protected void RemoveOf(T modifier, Guid owner, bool unique)
    {
        var guid = modifier.ModifierGuid;
        Remove(WithCalculationOf(modifier), entry => entry.ModifiersOwner == owner && entry.Modifier.ModifierGuid == guid, unique);
    }

    /// <param name="unique">Removes only the first one for each type of calculation.</param>
    protected void Remove(Predicate<OwnerModifier> isMeant, bool unique)
    {
        foreach (var list in modifiers)
            Remove(list, isMeant, unique);
    }

    private List<OwnerModifier>[] Lists => modifiers.Length > 0 ? modifiers : modifiers = [[], [], [], []];

    private void Remove(List<OwnerModifier> list, Predicate<OwnerModifier> isMeant, bool unique)
    {
        if (!unique)
            list.RemoveAll(isMeant);
        else if (list.FindIndex(isMeant) is >= 0 and var first)
            list.RemoveAt(first);

        IsDirty = true;
    }

    private List<OwnerModifier> WithCalculationOf(T modifier) => (int)modifier.GetCalculationType is >= 0 and < 4 and var type
        ? Lists[type]
        : throw new KeyNotFoundException($"A modifier can't {modifier.GetCalculationType}: it adds, subtracts, multiplies or divides");

    public readonly record struct OwnerModifier(Guid ModifiersOwner, T Modifier);
}
