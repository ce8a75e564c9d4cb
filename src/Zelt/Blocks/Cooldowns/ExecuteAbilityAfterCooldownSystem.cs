using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "The ability acts by itself once, one cooldown after its start")]
public sealed class ExecuteAbilityAfterCooldownSystem : BaseSystem, IReactCommand<RemoveComponentReactLocalCommand<OnCooldownTagComponent>>
{
    [Required] public CooldownComponent CooldownComponent = null!;

    public override void InitSystem() => Owner.StartCooldown(CooldownComponent.Value);

    public void CommandReact(RemoveComponentReactLocalCommand<OnCooldownTagComponent> command) =>
        Owner.Command(new ExecuteAbilityCommand { Enabled = true });
}
