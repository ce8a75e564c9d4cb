using ZeltFramework.Core;

namespace Commands;

// An owner is told to enable or disable an ability, by name or by type, and passes the word on to the ability's own entity.

/// <summary>To the owner: run the ability with this name.</summary>
public struct ExecuteAbilityByIDCommand : ICommand
{
    public int AbilityIndex;
    public Entity? Target;
    public Entity? Owner;
    public bool Enable;
    public bool IgnorePredicates;
}

/// <summary>To the owner: run its ability of this type.</summary>
public struct ExecuteAbilityByTypeCommand : ICommand
{
    public int TypeIndex;
    public Entity? Target;
    public Entity? Owner;
    public bool Enable;
    public bool IgnorePredicates;
}

/// <summary>To the ability: act on the target on behalf of the owner, or take the effect back.</summary>
public struct ExecuteAbilityCommand : ICommand
{
    public Entity? Target;
    public Entity? Owner;
    public bool Enabled;
    public bool IgnorePredicates;
}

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

/// <summary>To the entity that carries the weapon.</summary>
public struct WeaponExecutedAbilityCommand : ICommand
{
    public int AbilityTypeId;
}

public struct AbilitiesReadyCommand : ICommand;

public struct AbilityOnCooldownCommand : IGlobalCommand
{
    public float CurrentCooldown;
    public int AbilityIndex;
}

public struct ResetCooldownsCommand : IGlobalCommand;
