using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Burns everybody in the cone before the weapon")]
public sealed class PlasmaAttackSystem : HeldAttackSystem
{
    [Required] public ContactFilter2DComponent ContactFilter2DComponent = null!;

    private readonly AreaDamage area = new();

    /// <summary>Keeps the attack's time: the next attack lasts only for the rest of it.</summary>
    protected override void BreakOff()
    {
    }

    protected override void Strike(Entity weapon, float damage)
    {
        if (weapon.GetComponent<Collider2DComponent>()?.Collider2D is not { } cone)
            return;

        GameEngine.Current.Bodies.InCollider(cone, ContactFilter2DComponent.Filter2D, area.Hits);
        area.Hurt(weapon, damage);
    }
}
