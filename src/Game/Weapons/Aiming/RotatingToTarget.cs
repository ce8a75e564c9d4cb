using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

[Documentation("Strategy", "Zelt", "Movement", "Turns a weapon towards its target, one frame's way at each call")]
public sealed class RotatingToTarget : BaseDecisionNode, IDecisionNode
{
    /// <summary>Degrees off the target at which a weapon counts as turned.</summary>
    private const float Near = 2;

    public required IDecisionNode RotationInProgress;
    public required IDecisionNode RotationComplete;
    public required IDecisionNode NoTarget;

    public void Execute(Entity entity)
    {
        var target = entity.GetOrAddComponent<CurrentAttackTargetComponent>().CurrentTarget;
        var next = !target.IsAlive ? NoTarget : Turn(entity, target.Entity) ? RotationComplete : RotationInProgress;
        next.Execute(entity);
    }

    /// <summary>Turns the weapon by one frame's way. True when it points at the target already.</summary>
    private static bool Turn(Entity weapon, Entity target)
    {
        var rotator = weapon.GetComponent<WeaponRotatorProviderComponent>().WeaponRotator.Host;
        var aim = TargetProviderComponent.Of(target) - rotator.Position;
        var barrel = rotator.Right;
        var angle = float.RadiansToDegrees(MathF.Atan2(barrel.X * aim.Y - barrel.Y * aim.X, barrel.X * aim.X + barrel.Y * aim.Y));
        if (MathF.Abs(angle) < Near)
            return true;

        var step = weapon.GetComponent<CountersHolderComponent>().GetFloatValue(CounterIdentifierContainerMap.RotationSpeed)
            * rotator.Engine.Clock.Delta;
        rotator.Angles += new Vector3(0, 0, Math.Clamp(angle, -step, step));
        return false;
    }
}
