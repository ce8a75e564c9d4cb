using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Abilities", "Weapon",
    "Moves thrown grenades over the tower. In front of it, they fall by physics, and keep up with the rolling tower.")]
public sealed class GrenadeProjectileMoveGlobalSystem : BaseSystem, IUpdatable
{
    /// <summary>The least speed of a falling grenade to the right, in world units per second.</summary>
    private const float OwnSpeed = 1;

    private EntitiesFilter grenades = null!;

    public override void InitSystem() => grenades = EntityManager.GetFilter(
        Filter.Get<MovingByGrenadeGlobalSystemTagComponent, MovingStateInfoComponent>(), Filter.Get<IsDeadTagComponent>());

    public void UpdateLocal()
    {
        grenades.ForceUpdateFilter();
        foreach (var grenade in grenades)
        {
            if (grenade.IsAlive() && grenade.TryGetComponent(out MovingStateInfoComponent? flight))
                Move(grenade, flight);
        }
    }

    private void Move(Entity grenade, MovingStateInfoComponent flight)
    {
        flight.CurrentTime += GameEngine.Current.Clock.Delta;
        var progress = flight.CurrentTime / flight.Duration;
        if (flight.TargetTransform is { Exists: true } target)
            flight.LastTargetPosition = target.Position;
        flight.MovableTransform!.Position =
            flight.MovingCurvesCollection.GetValueByCurves(progress, flight.StartPosition, flight.LastTargetPosition);
        if (progress < 1)
            return;

        flight.Reset();
        grenade.RemoveComponent<MovingByGrenadeGlobalSystemTagComponent>();
        Release(grenade.GetComponent<Rigidbody2DProviderComponent>().Get);
    }

    private void Release(Body grenade)
    {
        grenade.IsKinematic = false;
        var tower = EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner;
        var body = tower.IsAliveAndNotDead() && tower.TryGetComponent(out Rigidbody2DProviderComponent? provider) ? provider.Get : null;
        grenade.Velocity = body is { Velocity: { X: > OwnSpeed } velocity } ? velocity : new Vector2(OwnSpeed, 0);
    }
}
