using System.Numerics;
using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>An ability that hurts everybody in a circle, each of them once.</summary>
public abstract class BaseAreaDamageSystem : BaseAbilitySystem
{
    [Required] public AOERadiusComponent RadiusComponent = null!;
    [Required] public ContactFilter2DComponent ContactFilter2DComponent = null!;

    private readonly HashSet<Entity> targets = new(64);
    private readonly List<Collider2D> hits = new(64);

    public override void InitSystem()
    {
    }

    protected void HurtAround(Vector3 place, Entity? dealer, float damage)
    {
        GameEngine.Current.Bodies.InCircle(new Vector2(place.X, place.Y), RadiusComponent.Radius, ContactFilter2DComponent.Filter2D, hits);
        targets.Clear();
        foreach (var hit in hits)
        {
            if (hit.TryGetEntityFromCollision(out var entity))
                targets.Add(entity);
        }

        foreach (var hurt in targets)
        {
            if (hurt.IsAlive())
                hurt.Command(new DamageCommand<float> { DamageDealer = dealer, DamageValue = damage });
        }
    }
}
