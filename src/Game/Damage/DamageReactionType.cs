namespace Components;

public enum DamageReactionType
{
    None = 0,
    Resistance = 1,
    Weakness = 2,
}
