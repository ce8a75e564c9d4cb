using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Makes the abilities of a weapon, passes requests on to them, and tells the carrier of the weapon.</summary>
public sealed class WeaponAbilitySystem : BaseSystem, IAfterEntityInit,
    IReactCommand<ExecuteAbilityByTypeCommand>, IReactCommand<AddComponentReactLocalCommand<ViewReadyTagComponent>>
{
    [Required] private AbilitiesByTypeHolderComponent abilitiesHolder = null!;

    public override void InitSystem()
    {
        foreach (var made in abilitiesHolder.TypeToAbilityContainers)
            abilitiesHolder.AddAbility(made.AbilitiesContainer.GetEntity(Owner.World), made.Type.Id, needInit: false);
    }

    public void AfterEntityInit()
    {
        foreach (var ability in abilitiesHolder.Abilities)
        {
            if (ability.IsAlive)
                ability.Entity.Init();
        }

        Owner.Command(new AbilitiesReadyCommand());
    }

    public void CommandReact(AddComponentReactLocalCommand<ViewReadyTagComponent> command)
    {
        // Also in place of the one from the weapon's last level, whose view is somebody else's by now.
        foreach (var ability in abilitiesHolder.Abilities)
        {
            if (ability.IsAlive)
                ability.Entity.AddComponent(new ViewReadyTagComponent { View = command.Value.View });
        }
    }

    public void CommandReact(ExecuteAbilityByTypeCommand command)
    {
        if (!abilitiesHolder.TypeIndexToAbility.TryGetValue(command.TypeIndex, out var ability) || !ability.IsAlive)
        {
            ZeltDebug.LogWarning($"{Owner.ID} doesnt have ability with type {command.TypeIndex}");
            return;
        }

        ability.Entity.Command(new ExecuteAbilityCommand
        {
            Target = command.Target,
            Owner = command.Owner,
            Enabled = command.Enable,
            IgnorePredicates = command.IgnorePredicates,
        });
        Owner.Command(new AfterCommand<ExecuteAbilityByTypeCommand> { Value = command });
        if (Owner.TryGetComponent(out WeaponOwnerComponent? owner) && owner.WeaponOwner.IsAlive)
            owner.WeaponOwner.Entity.Command(new WeaponExecutedAbilityCommand { AbilityTypeId = command.TypeIndex });
    }
}
