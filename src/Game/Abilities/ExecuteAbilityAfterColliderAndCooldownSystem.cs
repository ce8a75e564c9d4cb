using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Stats", "Executes the ability one cooldown after its body has touched the ground")]
public sealed class ExecuteAbilityAfterColliderAndCooldownSystem : BaseSystem,
    IReactCommand<Collision2dCommand>, IReactCommand<RemoveComponentReactLocalCommand<OnCooldownTagComponent>>
{
    [Required] public CooldownComponent CooldownComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(Collision2dCommand command)
    {
        if (!Owner.ContainsMask<OnCooldownTagComponent>() && command.Collision.Other.Host.Get<GroundTagMonoComponent>() is not null)
            Owner.StartCooldown(CooldownComponent.Value);
    }

    public void CommandReact(RemoveComponentReactLocalCommand<OnCooldownTagComponent> command) =>
        Owner.Command(new ExecuteAbilityCommand { Enabled = true });
}
