using System.Numerics;
using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Hurts everybody around it.</summary>
public sealed class AOEDamageAbilitySystem : BaseAbilitySystem
{
    [Required] public AOERadiusComponent RadiusComponent = null!;
    [Required] public ContactFilter2DComponent ContactFilter2DComponent = null!;

    private readonly HashSet<Entity> targets = new(64);
    private readonly List<Collider2D> hits = new(64);

    public override void InitSystem()
    {
    }

    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (!enable || !Damage.TryGetValue(Owner, out var damage))
            return;

        var place = Owner.GetPosition();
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
                hurt.Command(new DamageCommand<float> { DamageDealer = owner, DamageValue = damage });
        }
    }
}
