namespace Components;

/// <summary>Modifiers with their owners, in the order in which they work: by calculation, then as they came.</summary>
/// <typeparam name="T">The modifiers.</typeparam>
/// <typeparam name="U">The number that they change.</typeparam>
public abstract class OwnedModifiers<T, U> where T : IModifier<U>
{
    private readonly List<OwnerModifier>[] modifiers = [[], [], [], []];

    /// <summary>By calculation type, as they are now.</summary>
    public IReadOnlyList<IReadOnlyList<OwnerModifier>> Modifiers => modifiers;

    /// <summary>The last result no longer holds.</summary>
    protected bool IsDirty { get; set; }

    /// <summary>One by one, as the caller goes on. A change on the way ends the walk with an error.</summary>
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

    /// <summary>Removes all that this owner has applied.</summary>
    public void RemoveModifier(Guid modifierOwner) => Remove(entry => entry.ModifiersOwner == modifierOwner, unique: false);

    /// <summary>Drops all modifiers, but the last result still holds.</summary>
    public void Clear()
    {
        foreach (var list in modifiers)
            list.Clear();
    }

    /// <summary>Drops all modifiers and calculates anew.</summary>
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

    /// <param name="unique">The first one only.</param>
    protected void RemoveOf(T modifier, Guid owner, bool unique)
    {
        var guid = modifier.ModifierGuid;
        Remove(WithCalculationOf(modifier), entry => entry.ModifiersOwner == owner && entry.Modifier.ModifierGuid == guid, unique);
    }

    /// <param name="unique">The first one of each calculation only.</param>
    protected void Remove(Predicate<OwnerModifier> isMeant, bool unique)
    {
        foreach (var list in modifiers)
            Remove(list, isMeant, unique);
    }

    private void Remove(List<OwnerModifier> list, Predicate<OwnerModifier> isMeant, bool unique)
    {
        if (!unique)
            list.RemoveAll(isMeant);
        else if (list.FindIndex(isMeant) is >= 0 and var first)
            list.RemoveAt(first);

        IsDirty = true;
    }

    private List<OwnerModifier> WithCalculationOf(T modifier) => (int)modifier.GetCalculationType is >= 0 and < 4 and var type
        ? modifiers[type]
        : throw new KeyNotFoundException($"A modifier can't {modifier.GetCalculationType}: it adds, subtracts, multiplies or divides");

    public readonly record struct OwnerModifier(Guid ModifiersOwner, T Modifier);
}
