using ZeltFramework.Core;

namespace Commands;

// Commands that enable or disable an ability, by name or by type, go to its owner, who passes them on to the ability's own entity.

/// <summary>Sent to the owner, to run the ability with this name.</summary>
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

[Documentation("Abilities", "To the ability: act on the target on behalf of the owner, or take the effect back")]
public struct ExecuteAbilityCommand : ICommand
{
    public Entity? Target;
    public Entity? Owner;
    public bool Enabled;
    public bool IgnorePredicates;
}

[Documentation("Abilities", "To an ability that nobody has to start: switch on or off")]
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

[Documentation("Abilities", "The entity's abilities have started")]
public struct AbilitiesReadyCommand : ICommand;

[Documentation("Abilities", "An ability has been used and has to wait")]
public struct AbilityOnCooldownCommand : IGlobalCommand
{
    public float CurrentCooldown;
    public int AbilityIndex;
}

public struct ResetCooldownsCommand : IGlobalCommand;
