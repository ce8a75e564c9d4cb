using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Deals damage to all enemies around the ability's entity")]
public sealed class AOEDamageAbilitySystem : BaseAreaDamageSystem, INotCore
{
    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (enable && Damage.TryGetValue(Owner, out var damage))
            HurtAround(Owner.GetPosition(), owner ?? Owner, damage);
    }
}
