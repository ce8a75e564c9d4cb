using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Where an entity stands, how it is turned, and where it goes.</summary>
[Nodes]
public static class MovementNodes
{
    public static void ExecuteSetMoveCommandNode(Entity entity, bool Move) => entity.Command(new SetMoveCommand { Move = Move });

    public static Vector3 GetPositionEngineNode([OrSelf] Entity AdditionalEntity) => AdditionalEntity.GetPosition();

    public static SceneObject GetTransformNode([OrSelf] Entity AdditionalEntity) => AdditionalEntity.GetTransform();

    // An entity that stands nowhere is left as it is.

    public static void SetPositionNode([OrSelf] Entity AdditionalEntity, Vector3 Position)
    {
        if (AdditionalEntity.TryGetComponent(out EngineTransformComponent? place))
            place.Transform.Position = Position;
    }

    /// <param name="Rotation">Degrees about x, y and z.</param>
    public static void SetRotationAxisNode([OrSelf] Entity AdditionalEntity, Vector3 Rotation)
    {
        if (AdditionalEntity.TryGetComponent(out EngineTransformComponent? place))
            place.Transform.Angles = Rotation;
    }

    public static void SetScaleByVector3Node([OrSelf] Entity AdditionalEntity, Vector3 Scale)
    {
        if (AdditionalEntity.TryGetComponent(out EngineTransformComponent? place))
            place.Transform.LocalScale = Scale;
    }

    /// <param name="FixYAxis">It turns about the upright axis only.</param>
    public static void RotateInstantNode(Entity Target, SceneObject TransformToRotate, bool FixYAxis = true) =>
        TransformToRotate.Rotation = RotationTo(Target, TransformToRotate, FixYAxis);

    /// <param name="RotationSpeed">Degrees per second.</param>
    /// <inheritdoc cref="RotateInstantNode"/>
    public static void RotateToTargetNode(
        Entity entity, Entity Target, float RotationSpeed, SceneObject? TransformSource = null, bool FixYAxis = true)
    {
        var turned = TransformSource ?? entity.GetTransform();
        var wanted = RotationTo(Target, turned, FixYAxis);
        var angle = float.RadiansToDegrees(2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(turned.Rotation, wanted)), 1)));
        var step = RotationSpeed * turned.Engine.Clock.Delta;
        turned.Rotation = angle <= step ? wanted : Quaternion.Slerp(turned.Rotation, wanted, step / angle);
    }

    public static Vector2 GetRigidbody2DVelocity(Body Rigidbody2D) => Rigidbody2D.Velocity;

    // Without a body nothing is asked and nothing moves.

    public static void SetVelocityToRigidbody2D(Entity entity, GenericNode<Vector2> Direction, GenericNode<float> Speed)
    {
        if (entity.TryGetComponent(out Rigidbody2DProviderComponent? provider))
            provider.Get.Velocity = Direction.Value(entity) * Speed.Value(entity);
    }

    public static void SetVelocityToRigidbody2DVector2(Entity entity, GenericNode<Vector2> Velocity)
    {
        if (entity.TryGetComponent(out Rigidbody2DProviderComponent? provider))
            provider.Get.Velocity = Velocity.Value(entity);
    }

    public static float GetNavmeshRadius([OrSelf] Entity AdditionalEntity) => AdditionalEntity.GetComponent<NavMeshAgentComponent>().Radius;

    public static void NavmeshAgentEnableDisableNode([OrSelf] Entity AdditionalEntity, bool Enable = false) =>
        AdditionalEntity.GetComponent<NavMeshAgentComponent>().NavMeshAgent.Enabled = Enable;

    public static void SetNavmeshAgentDistance(Entity entity, GenericNode<Vector3> GetDistance) =>
        AgentOf(entity)?.SetDestination(GetDistance.Value(entity));

    public static void SetNavmeshSpeed(Entity entity, GenericNode<float> GetSpeed)
    {
        if (AgentOf(entity) is { } agent)
            agent.NavMeshAgent.Speed = GetSpeed.Value(entity);
    }

    public static void SetNavmeshStopingDistance(Entity entity, float SetDistance) =>
        entity.GetComponent<NavMeshAgentComponent>().NavMeshAgent.StoppingDistance = SetDistance;

    public static bool NavmeshReachDistance(Entity entity, float RemainingDistance = 1) =>
        entity.GetComponent<NavMeshAgentComponent>().NavMeshAgent.RemainingDistance < RemainingDistance;

    private static NavMeshAgentComponent? AgentOf(Entity entity)
    {
        if (entity.TryGetComponent(out NavMeshAgentComponent? agent))
            return agent;

        ZeltDebug.LogError($"we dont have navmesh agent on entity {entity.ContainerID}");
        return null;
    }

    /// <summary>The turn with which the object's forward axis points at the target.</summary>
    private static Quaternion RotationTo(Entity target, SceneObject turned, bool fixYAxis)
    {
        var way = target.GetPosition() - turned.Position;
        if (fixYAxis)
            way.Y = 0;

        // Of a way without length no direction is left to look at.
        if (way == Vector3.Zero)
            return turned.Rotation;

        var yaw = MathF.Atan2(way.X, way.Z);
        var pitch = -MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length());
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }
}
