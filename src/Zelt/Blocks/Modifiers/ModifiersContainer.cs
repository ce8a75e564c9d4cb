namespace Components;

/// <summary>A base value with its modifiers. The result is only calculated when it is asked for and something has changed.</summary>
public abstract class ModifiersContainer<T> : OwnedModifiers<IModifier<T>, T> where T : struct
{
    private T baseValue;
    private T calculatedValue;

    public void SetBaseValue(T data)
    {
        baseValue = data;
        IsDirty = true;
    }

    public void SetDirty() => IsDirty = true;

    public T GetCalculatedValue()
    {
        if (IsDirty)
        {
            IsDirty = false;
            calculatedValue = GetCalculatedValue(baseValue);
        }

        return calculatedValue;
    }

    /// <summary>Applies the modifiers to another value.</summary>
    public virtual T GetCalculatedValue(T value)
    {
        Apply(ref value);
        return value;
    }

    public T GetForceCalculatedValue()
    {
        IsDirty = true;
        return GetCalculatedValue();
    }

    /// <summary>Does nothing when this modifier was added already, by any owner.</summary>
    public void AddUniqueModifier(Guid owner, IModifier<T> modifier)
    {
        var guid = modifier.ModifierGuid;
        AddUnless(entry => entry.Modifier.ModifierGuid == guid, owner, modifier);
    }

    public void RemoveModifier(Guid owner, IModifier<T> modifier, bool unique) => RemoveOf(modifier, owner, unique);

    public void RemoveModifier(Guid modifierGUID, bool unique) => Remove(entry => entry.Modifier.ModifierGuid == modifierGUID, unique);

    public void RemoveModifier(int modifierID, bool unique) => Remove(entry => entry.Modifier.ModifierID == modifierID, unique);
}

public sealed class ModifiersFloatContainer : ModifiersContainer<float>;

public sealed class ModifiersIntContainer : ModifiersContainer<int>;

/// <summary>Each modifier is applied to the base value alone, and the differences are added up.</summary>
public sealed class BaseValueModifiersFloatContainer : ModifiersContainer<float>
{
    public override float GetCalculatedValue(float value)
    {
        var result = value;
        foreach (var modifier in GetModifiers())
        {
            var changed = value;
            modifier.Modify(ref changed);
            result += changed - value;
        }

        return result;
    }
}
