using System.Numerics;
using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// A gun keeps its direction until the attack's time is over. If its target is gone earlier, the stream pauses while it would burn nobody.
/// </remarks>
[Documentation("Animation", "Abilities",
    "Lets plasma stream out of the weapon as long as it attacks, and more of it during an ultimate attack")]
public sealed class PlasmaAbilityAnimationSystem : WeaponSkeletonSystem, IUpdatable, IReactCommand<AfterCommand<ExecuteAbilityByTypeCommand>>
{
    /// <summary>The cosine of the angle to the barrel at which a target counts as left behind.</summary>
    private const float InFront = 0.97f;

    /// <summary>In seconds. Less would look like a hiccup.</summary>
    private const float ShortestStream = 0.3f;

    /// <summary>Units from the gun's pivot to the end of its longest flame.</summary>
    private const float Length = 5.9f;

    private readonly List<Collider2D> hits = new(16);

    private IPlayFX[] fxOnView = [];
    private bool isShooting;
    private bool isPaused;
    private float streamTime;
    private bool isUltimate;

    public override void InitSystem()
    {
        base.InitSystem();
        Actor!.TryGetComponents(out fxOnView);
        Stream(false);
    }

    public void UpdateLocal()
    {
        streamTime += GameEngine.Current.Clock.Delta;
        if (isShooting && !IsInUltimate)
            ReachWhoBurns();
        if (IsInUltimate != isUltimate)
            ChangeStyle();
        else if (isShooting && !isUltimate && (isPaused || streamTime > ShortestStream) && isPaused == IsBurningSomebody())
            Burn(isPaused);
    }

    public void CommandReact(AfterCommand<ExecuteAbilityByTypeCommand> command)
    {
        if (command.Value.TypeIndex != AbilityTypeIdentifierMap.FirstSkill || command.Value.Enable == isShooting)
            return;

        isShooting = command.Value.Enable;
        Burn(isShooting);
    }

    public override void Reset()
    {
        base.Reset();
        fxOnView = [];
        isShooting = isPaused = isUltimate = false;
    }

    private bool IsInUltimate => Owner.ContainsMask<UltimateInProgressTagComponent>();

    private void ChangeStyle()
    {
        isUltimate = !isUltimate;
        isPaused = false;
        if (!isUltimate && !isShooting)
            Stream(false);
        foreach (var effect in fxOnView)
            (effect as IHaveVisualStyle)?.SetVisualStyle(isUltimate ? VisualStyleIdentifierMap.UltimateAttack : VisualStyleIdentifierMap.CommonAttack);
        if (isUltimate || isShooting)
            Stream(true);
    }

    private void Burn(bool enable)
    {
        (isPaused, streamTime) = (isShooting && !enable, 0);
        // An ordinary attack that ends during the ultimate attack must not stop the ultimate's stream.
        if (!IsInUltimate && enable)
        {
            ReachWhoBurns();
            Stream(true);
        }
        else if (!IsInUltimate)
            Stream(false);
        if (enable)
            Play(AnimationIdentifierMap.Attack);
        else
            Stop(AnimationIdentifierMap.Attack);
    }

    /// <summary>True also while the target is still on its way into the stream, and for a gun that never had a target.</summary>
    private bool IsBurningSomebody()
    {
        if (part is null || !Owner.TryGetComponent(out CurrentAttackTargetComponent? aim) || aim.CurrentTarget.Entity is null)
            return true;

        if (aim.CurrentTarget.IsAliveAndNotDead())
        {
            var way = TargetProviderComponent.Of(aim.CurrentTarget.Entity) - part.Host.Position;
            if (Vector3.Dot(way, part.Host.Right) > InFront * way.Length())
                return true;
        }

        return FarthestInFlame() > 0;
    }

    /// <summary>Beyond the last enemy the flame would seem to miss him.</summary>
    private void ReachWhoBurns()
    {
        if (part is null)
            return;

        var reach = FarthestInFlame();
        if (reach == 0)
        {
            reach = Owner.TryGetComponent(out CurrentAttackTargetComponent? aim) && aim.CurrentTarget.IsAliveAndNotDead()
                ? Math.Min(Length, Vector3.Distance(TargetProviderComponent.Of(aim.CurrentTarget.Entity!), part.Host.Position))
                : Length;
        }

        var end = part.Host.Position + part.Host.Right * reach;
        foreach (var effect in fxOnView)
            (effect as PlasmaFXEmitterMonoComponent)?.BurnUpTo(end);
    }

    /// <summary>How far ahead of the gun's pivot the last enemy burns; 0 when nobody does.</summary>
    private float FarthestInFlame()
    {
        if (part is null || Owner.GetComponent<Collider2DComponent>()?.Collider2D is not { } cone)
            return Length;

        var farthest = 0f;
        GameEngine.Current.Bodies.InCollider(cone, ContactFilter2D.Everything, hits);
        foreach (var hit in hits)
        {
            if (hit.TryGetEntityFromCollision(out var enemy) && enemy.ContainsMask<EnemyTagComponent>() && enemy.IsAliveAndNotDead())
                farthest = Math.Max(farthest, Math.Clamp(Vector3.Dot(TargetProviderComponent.Of(enemy) - part.Host.Position, part.Host.Right), 0.1f, Length));
        }

        return farthest;
    }

    private void Stream(bool enable)
    {
        foreach (var effect in fxOnView)
            effect.Play(enable);
    }
}
