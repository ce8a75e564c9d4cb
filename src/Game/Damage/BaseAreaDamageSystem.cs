using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>An ability that hurts everybody in a circle whom its contact filter finds: in this game, only enemies.</summary>
public abstract class BaseAreaDamageSystem : BaseAbilitySystem
{
    [Required] public AOERadiusComponent RadiusComponent = null!;
    [Required] public ContactFilter2DComponent ContactFilter2DComponent = null!;

    private readonly AreaDamage area = new();

    public override void InitSystem()
    {
    }

    /// <summary>True when somebody was there.</summary>
    protected bool HurtAround(Vector3 place, Entity? dealer, float damage)
    {
        GameEngine.Current.Bodies.InCircle(place.AsVector2(), RadiusComponent.Radius, ContactFilter2DComponent.Filter2D, area.Hits);
        return area.Hurt(dealer, damage);
    }
}
