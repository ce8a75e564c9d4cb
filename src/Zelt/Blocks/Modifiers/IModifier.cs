namespace Components;

/// <summary>One change to a number. The Guid identifies this modifier, ModifierID all modifiers of the same kind.</summary>
public interface IModifier
{
    int ModifierID { get; set; }
    Guid ModifierGuid { get; }
    ModifierCalculationType GetCalculationType { get; }
    ModifierValueType GetModifierType { get; }
}

public interface IModifier<T> : IModifier
{
    /// <summary>The number to add, subtract, multiply by or divide by.</summary>
    T GetValue { get; }

    void Modify(ref T currentMod);
}

public enum ModifierCalculationType
{
    Add = 0,
    Subtract = 1,
    Multiply = 2,
    Divide = 3,
}

public enum ModifierValueType
{
    Value = 0,
    Percent = 1,
}
