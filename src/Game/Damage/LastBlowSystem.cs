using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Shows what killed an enemy: a great blow throws the enemy off, and heat leaves it dark. Whoever is made of stone by then just falls.
/// Whoever survives a blast is tossed up.
/// </summary>
public sealed class LastBlowSystem : ViewPartSystem<HurledMonoComponent>, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    private const float SecondsOnTheRoad = 0.65f;

    /// <summary>The sorting order of those whom a fortress throws at the tower: they must hide neither it nor the ruin.</summary>
    private const int BehindTower = 3;

    public void CommandReact(AfterCommand<DamageCommand<float>> command)
    {
        if (!Owner.ContainsMask<IsDeadTagComponent>())
        {
            if (command.Value.DamageDealer is { IsAlive: true } dealer && dealer.TryGetComponent(out HurlsDeadComponent? blow) && blow.Lift > 0)
                part?.Toss(blow.Lift);
            return;
        }

        var isHurled = part is not null && command.Value.DamageDealer is { IsAlive: true } killer && Mark(part, killer);
        Actor!.SceneObject.GetInTree<RoadShadowMonoComponent>()?.Fade(isHurled ? 0 : SecondsOnTheRoad);
    }

    /// <summary>Shows the effects of the killer's weapon on the dead enemy. Returns true when they make it fly off.</summary>
    private bool Mark(HurledMonoComponent figure, Entity killer)
    {
        if (killer.TryGetComponent(out HitColourComponent? heat))
            figure.Host.Get<HitGlow>()?.Char(heat.Colour);
        if (!killer.TryGetComponent(out HurlsDeadComponent? blow) || blow.OnlyInUltimate && !killer.ContainsMask<UltimateInProgressTagComponent>())
            return false;

        figure.Fly(blow.Speed, EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner.GetPosition().Y ?? figure.Host.Position.Y);
        if (killer.ContainsMask<FortressTagComponent>()) // it throws them at the tower
            figure.Host.Get<SkeletonRenderer>()!.SortingOrder = BehindTower;
        return true;
    }
}
