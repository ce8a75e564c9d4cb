using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Weapon", "Hurts all enemies around the saw's disc, and starts the cooldown")]
public sealed class SawDiscDamageAbilitySystem : BaseAreaDamageSystem
{
    [Required] public CooldownComponent CooldownComponent = null!;

    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (!enable)
            return;

        Owner.StartCooldown(CooldownComponent.Value);
        if (AbilityOwner is { IsAlive: true, Entity: var saw } && Damage.TryGetValue(saw, out var damage)
            && saw.TryGetComponent(out AOEDamageCenterPointMonoComponentProviderComponent? disc) && disc.Get is { } centre)
            HurtAround(centre.Host.Position, owner, damage);
    }
}
