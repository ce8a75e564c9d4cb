namespace Components;

/// <summary>One adjustment of a number. The Guid names this one, the identifier all of its kind.</summary>
public interface IModifier
{
    int ModifierID { get; set; }
    Guid ModifierGuid { get; }
    ModifierCalculationType GetCalculationType { get; }
    ModifierValueType GetModifierType { get; }
}

public interface IModifier<T> : IModifier
{
    /// <summary>What is added, subtracted, multiplied with or divided by.</summary>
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
