using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>How an enemy falls tells what killed him: a great blow throws him, and heat leaves him dark.</summary>
public sealed class LastBlowSystem : ViewPartSystem<HurledMonoComponent>, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    private const float SecondsOnTheRoad = 0.65f;

    public void CommandReact(AfterCommand<DamageCommand<float>> command)
    {
        if (part is null || !Owner.ContainsMask<IsDeadTagComponent>())
            return;

        var isHurled = command.Value.DamageDealer is { IsAlive: true } killer && Mark(part, killer);
        Actor!.SceneObject.GetInTree<RoadShadowMonoComponent>()?.Fade(isHurled ? 0 : SecondsOnTheRoad);
    }

    /// <summary>False when he falls where he stood.</summary>
    private bool Mark(HurledMonoComponent figure, Entity killer)
    {
        if (killer.TryGetComponent(out HitColourComponent? heat))
            figure.Host.Get<HitGlow>()?.Char(heat.Colour);
        if (!killer.TryGetComponent(out HurlsDeadComponent? blow) || blow.OnlyInUltimate && !killer.ContainsMask<UltimateInProgressTagComponent>())
            return false;

        figure.Fly(blow.Speed, Owner.World.GetSingleComponent<TowerTagComponent>()?.Owner.GetPosition().Y ?? figure.Host.Position.Y);
        return true;
    }
}
