using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Starts the ability's cooldown at once, and runs the ability whenever a cooldown is over")]
public sealed class ExecuteAbilityAfterCooldownSystem : BaseSystem, IReactCommand<RemoveComponentReactLocalCommand<OnCooldownTagComponent>>
{
    [Required] public CooldownComponent CooldownComponent = null!;

    public override void InitSystem() => Owner.StartCooldown(CooldownComponent.Value);

    public void CommandReact(RemoveComponentReactLocalCommand<OnCooldownTagComponent> command) =>
        Owner.Command(new ExecuteAbilityCommand { Enabled = true });
}
