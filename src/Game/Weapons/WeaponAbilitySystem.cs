using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Executes a weapon's abilities, and tells the weapon's carrier of each use")]
public sealed class WeaponAbilitySystem : AbilitiesByTypeSystem
{
    public override void CommandReact(ExecuteAbilityByTypeCommand command)
    {
        if (!TryExecute(command))
        {
            ZeltDebug.LogWarning($"{Owner.ID} doesnt have ability with type {command.TypeIndex}");
            return;
        }

        Owner.Command(new AfterCommand<ExecuteAbilityByTypeCommand> { Value = command });
        if (!Owner.TryGetComponent(out WeaponOwnerComponent? owner) || !owner.WeaponOwner.IsAlive)
            return;

        var executed = new WeaponExecutedAbilityCommand { AbilityTypeId = command.TypeIndex, Enable = command.Enable };
        owner.WeaponOwner.Entity.Command(executed);
    }
}
