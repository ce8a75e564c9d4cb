using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Each node returns one value of the component with which its name begins.</summary>
[Nodes]
public static class ComponentNodes
{
    public static float AttackRangeComponentGetValue([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<AttackRangeComponent>().Value;

    public static Vector2 MoveDirectionComponentGetDirection([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<MoveDirectionComponent>().Direction;

    public static float MoveSpeedComponentGetValue([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<MoveSpeedComponent>().Value;

    public static Body Rigidbody2DProviderComponentGetGet([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<Rigidbody2DProviderComponent>().Get;

    public static Range RotationAngleLimitsComponentGetAngleLimits([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<RotationAngleLimitsComponent>().AngleLimits;

    /// <summary>Returns the barrier's entity even if it has been destroyed.</summary>
    public static Entity? StopedByBarrierTagComponentGetBarrier([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<StopedByBarrierTagComponent>().Barrier;

    /// <summary>Returns the enemy's entity even if it has been destroyed.</summary>
    public static Entity? StoppedByEnemyTagComponentGetEnemy([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<StoppedByEnemyTagComponent>().Enemy;

    public static Vector3 TargetProviderComponentGetTarget([OrSelf] Entity AdditionalEntity) =>
        AdditionalEntity.GetComponent<TargetProviderComponent>().Target;

    /// <summary>Null when the target is gone.</summary>
    public static Entity? CurrentAttackTargetComponentGetCurrentTarget(Entity entity) =>
        entity.GetComponent<CurrentAttackTargetComponent>().CurrentTarget is { IsAlive: true } target ? target.Entity : null;

    /// <summary>Where the player touches the field. There is one player, whatever world the graph runs in.</summary>
    public static Vector3 PlayerTouchPositionComponentGetTouchPosition() =>
        EntityManager.GetSingleComponent<PlayerTouchPositionComponent>()!.TouchPosition;

    [Value]
    public static bool SetMoveCommandGetMove(SetMoveCommand Command) => Command.Move;

    [Documentation("Strategy", "Layer", "Physics", "The physics layers on which an entity looks for others")]
    public static int GetPhysicLayerMaskFromComponent(Entity Entity) => Entity.GetComponent<PhysicLayerMaskComponent>().LayerMask;
}
