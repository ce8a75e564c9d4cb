using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Creates the entity's abilities and passes commands on to them")]
[Feature("BaseAbilities")]
public sealed class AbilitiesSystem : BaseSystem, IAfterEntityInit,
    IReactCommand<ExecuteAbilityByIDCommand>, IReactCommand<AddComponentReactLocalCommand<ViewReadyTagComponent>>
{
    [Required] public AbilitiesHolderComponent AbilitiesHolderComponent = null!;

    public override void InitSystem() => AbilitiesHolderComponent.LoadDefaultAbilities();

    public void AfterEntityInit() => Owner.Command(new AbilitiesReadyCommand());

    public void CommandReact(ExecuteAbilityByIDCommand command)
    {
        if (!AbilitiesHolderComponent.IndexToAbility.TryGetValue(command.AbilityIndex, out var ability) || !ability.IsAlive)
        {
            ZeltDebug.LogWarning($"{Owner.ID} doesnt have ability with index {command.AbilityIndex}");
            return;
        }

        ability.Entity.Command(new ExecuteAbilityCommand
        {
            Target = command.Target,
            Owner = command.Owner,
            Enabled = command.Enable,
            IgnorePredicates = command.IgnorePredicates,
        });
    }

    public void CommandReact(AddComponentReactLocalCommand<ViewReadyTagComponent> command) =>
        AbilitiesHolderComponent.ShareView(command.Value);
}
