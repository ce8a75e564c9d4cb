using ZeltFramework.Core;

namespace Commands;

// The first two commands are sent to the ability's owner, which then sends an ExecuteAbilityCommand to the ability's own entity.

/// <summary>To the owner: run its ability with this index, the hash of its template's name or an additional identifier.</summary>
public struct ExecuteAbilityByIDCommand : ICommand
{
    public int AbilityIndex;
    public Entity? Target;
    public Entity? Owner;
    public bool Enable;
    public bool IgnorePredicates;
}

[Documentation("Abilities", "To the owner: run its ability of this type")]
public struct ExecuteAbilityByTypeCommand : ICommand
{
    public int TypeIndex;
    public Entity? Target;
    public Entity? Owner;
    public bool Enable;
    public bool IgnorePredicates;
}

[Documentation("Abilities", "To the ability: act on the target on behalf of the owner, or undo that when Enabled is false")]
public struct ExecuteAbilityCommand : ICommand
{
    public Entity? Target;
    public Entity? Owner;
    public bool Enabled;
    public bool IgnorePredicates;
}

[Documentation("Abilities", "To a passive ability: switch on or off")]
public struct ExecutePassiveAbilityCommand : ICommand
{
    public Entity? Target;
    public Entity? Owner;
    public bool Enabled;
}

public struct AbilityWasExecutedCommand : ICommand
{
    public IAbility Ability;
    public bool Enabled;
}

[Documentation("Abilities", "To the owner: its abilities have been created, and the active ones have started")]
public struct AbilitiesReadyCommand : ICommand;

[Documentation("Abilities", "An ability's cooldown has started")]
public struct AbilityOnCooldownCommand : IGlobalCommand
{
    public float CurrentCooldown;
    public int AbilityIndex;
}

public struct ResetCooldownsCommand : IGlobalCommand;
