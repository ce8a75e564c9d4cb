using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Deals the damage of the ability's owner to the target or, without an owner, the ability's own")]
public sealed class DamageAbilitySystem : BaseAbilitySystem
{
    public override void InitSystem()
    {
    }

    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (!enable || !target.IsAlive())
            return;

        var isOneWay = Owner.TryGetComponent(out OneWayActionAbilityComponent? oneWay);
        if (isOneWay && !oneWay!.Entities.Add(target))
            return;

        Damage.Deal(OwnerOrAbility, target);
    }
}
