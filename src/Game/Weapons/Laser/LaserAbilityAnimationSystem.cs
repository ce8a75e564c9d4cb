using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// When the target dies, the beam's end falls to the road like its pieces, and burns there until it is switched off. One that has shot
/// somebody out of the sky goes out, and so does one that has felled a fortress: the ruin is no enemy.
/// </remarks>
[Documentation("Animation", "Abilities", "Keeps the weapon and its beam pointed at the target")]
public sealed class LaserAbilityAnimationSystem : WeaponSkeletonSystem, IPriorityLateUpdatable,
    IReactCommand<AfterCommand<ExecuteAbilityByTypeCommand>>
{
    [Required] public CurrentAttackTargetComponent CurrentAttackTargetComponent = null!;
    [Required] public WeaponRotatorProviderComponent WeaponRotatorProviderComponent = null!;
    [Required] public SpawnPointMonoComponentProviderComponent Muzzle = null!;

    /// <summary>In units per second squared.</summary>
    private const float Gravity = 30;

    /// <summary>How far above the road a beam burns that has lost its target.</summary>
    private const float HeightOfRubble = 0.3f;

    /// <summary>From a higher place than a fortress has, the beam doesn't fall.</summary>
    private const float LongestFall = 3.5f;

    private bool isShooting;
    private Vector2 aim;
    private float fall;

    /// <summary>Before the system that draws the beams.</summary>
    public int Priority => 10;

    public void CommandReact(AfterCommand<ExecuteAbilityByTypeCommand> command)
    {
        if (command.Value.TypeIndex != AbilityTypeIdentifierMap.FirstSkill)
            return;

        // The gun's own attacks go on during its ultimate attack, and may last longer than that.
        isShooting = command.Value.Enable;
        if (IsInUltimate)
            return;

        if (!isShooting)
            Owner.RemoveComponent<ShowLaserAttackTagComponent>();
        else if (TryLead())
            EntityManager.Command(new RedrawLaserCommand());
    }

    public void PriorityLateUpdateLocal()
    {
        if (isShooting && !IsInUltimate && Owner.IsAliveAndNotDead())
            TryLead();
    }

    private bool IsInUltimate => Owner.ContainsMask<UltimateInProgressTagComponent>();

    /// <summary>
    /// Points the weapon and its beam at the target, and begins a beam if there is none. False when there is no muzzle, or neither a beam
    /// nor a target.
    /// </summary>
    private bool TryLead()
    {
        var target = CurrentAttackTargetComponent.CurrentTarget;
        if (Muzzle.Get is not { Host: var muzzle } || !target.IsAliveAndNotDead() && !Owner.ContainsMask<ShowLaserAttackTagComponent>())
            return false;

        var beam = Owner.GetOrAddComponent<ShowLaserAttackTagComponent>();
        if (target.IsAlive)
            aim = TargetProviderComponent.Of(target.Entity).AsVector2();
        if (target.IsAliveAndNotDead())
            (beam.EndPosition, beam.IsFalling, fall) = (aim, false, 0);
        else if (!TryFall(beam))
            return false;

        // First the weapon and then the beam's start: the muzzle turns with the weapon.
        WeaponRotatorProviderComponent.LookAt(new Vector3(aim, 0), seen: new Vector3(beam.EndPosition, 0));
        beam.StartPosition = muzzle.ShownPosition.AsVector2();
        beam.Strength = muzzle.LocalScale.X;
        beam.VisualStyleId = VisualStyleIdentifierMap.CommonAttack;
        return true;
    }

    /// <summary>False when the beam has gone out.</summary>
    private bool TryFall(ShowLaserAttackTagComponent beam)
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner is not { } tower)
            return true;

        var rubble = Math.Min(beam.EndPosition.Y, tower.GetPosition().Y + HeightOfRubble);
        var isRuin = CurrentAttackTargetComponent.CurrentTarget is { IsAlive: true, Entity: var target } && target.ContainsMask<FortressTagComponent>();
        if (isRuin || beam.EndPosition.Y - rubble > LongestFall)
        {
            // In the first frame the flames are put out, or they would stay in the air.
            if (!beam.IsFalling)
                return beam.IsFalling = true;

            Owner.RemoveComponent<ShowLaserAttackTagComponent>();
            Stop(AbilityTypeIdentifierMap.FirstSkill); // or the muzzle would glow on
            return false;
        }

        var delta = GameEngine.Current.Clock.Delta;
        fall += Gravity * delta;
        beam.EndPosition.Y = Math.Max(rubble, beam.EndPosition.Y - fall * delta);
        beam.IsFalling = beam.EndPosition.Y > rubble;
        return true;
    }
}
