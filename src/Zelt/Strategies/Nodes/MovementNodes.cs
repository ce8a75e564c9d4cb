using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Reads and changes an entity's position, rotation and movement.</summary>
[Nodes]
public static class MovementNodes
{
    [Documentation("Strategy", "Movement", "Starts or stops the entity's movement")]
    public static void ExecuteSetMoveCommandNode(Entity entity, bool Move) => entity.Command(new SetMoveCommand { Move = Move });

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Where the entity is")]
    public static Vector3 GetPositionEngineNode([OrSelf] Entity AdditionalEntity) => AdditionalEntity.GetPosition();

    // The next three nodes do nothing for an entity without a scene object.

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Puts the entity at a place")]
    public static void SetPositionNode([OrSelf] Entity AdditionalEntity, Vector3 Position)
    {
        if (AdditionalEntity.TryGetComponent(out EngineTransformComponent? place))
            place.Transform.Position = Position;
    }

    /// <param name="Rotation">Degrees about x, y and z.</param>
    [Documentation("Strategy", "Zelt", "UniversalNodes", "Turns the entity to these angles")]
    public static void SetRotationAxisNode([OrSelf] Entity AdditionalEntity, Vector3 Rotation)
    {
        if (AdditionalEntity.TryGetComponent(out EngineTransformComponent? place))
            place.Transform.Angles = Rotation;
    }

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Sets the scale of the entity's scene object")]
    public static void SetScaleByVector3Node([OrSelf] Entity AdditionalEntity, Vector3 Scale)
    {
        if (AdditionalEntity.TryGetComponent(out EngineTransformComponent? place))
            place.Transform.LocalScale = Scale;
    }

    /// <param name="FixYAxis">Only rotates about the vertical axis.</param>
    [Documentation("Strategy", "Zelt", "Movement", "Turns an object towards an entity at once")]
    public static void RotateInstantNode(Entity Target, SceneObject TransformToRotate, bool FixYAxis = true) =>
        TransformToRotate.Rotation = RotationTo(Target, TransformToRotate, FixYAxis);

    [Documentation("Strategy", "Physics", "Movement", "The velocity of a physics body")]
    public static Vector2 GetRigidbody2DVelocity(Body Rigidbody2D) => Rigidbody2D.Velocity;

    // Direction and speed are only asked for when the entity has a body.

    [Documentation("Strategy", "Physics", "Movement", "Sets the velocity of the entity's body to a direction times a speed")]
    public static void SetVelocityToRigidbody2D(Entity entity, GenericNode<Vector2> Direction, GenericNode<float> Speed)
    {
        if (entity.TryGetComponent(out Rigidbody2DProviderComponent? provider))
            provider.Get.Velocity = Direction.Value(entity) * Speed.Value(entity);
    }

    [Documentation("Strategy", "Physics", "Movement", "Sets the velocity of the entity's body")]
    public static void SetVelocityToRigidbody2DVector2(Entity entity, GenericNode<Vector2> Velocity)
    {
        if (entity.TryGetComponent(out Rigidbody2DProviderComponent? provider))
            provider.Get.Velocity = Velocity.Value(entity);
    }

    [Documentation("Strategy", "Zelt", "AI", "The radius of the entity's NavMeshAgent")]
    public static float GetNavmeshRadius([OrSelf] Entity AdditionalEntity) => AdditionalEntity.GetComponent<NavMeshAgentComponent>().Radius;

    [Documentation("Strategy", "Zelt", "AI", "Switches the entity's NavMeshAgent on or off")]
    public static void NavmeshAgentEnableDisableNode([OrSelf] Entity AdditionalEntity, bool Enable = false) =>
        AdditionalEntity.GetComponent<NavMeshAgentComponent>().NavMeshAgent.Enabled = Enable;

    [Documentation("Strategy", "Zelt", "AI", "Sets the destination of the entity's NavMeshAgent")]
    public static void SetNavmeshAgentDistance(Entity entity, GenericNode<Vector3> GetDistance) =>
        AgentOf(entity)?.SetDestination(GetDistance.Value(entity));

    [Documentation("Strategy", "Zelt", "AI", "Sets the speed of the entity's NavMeshAgent")]
    public static void SetNavmeshSpeed(Entity entity, GenericNode<float> GetSpeed)
    {
        if (AgentOf(entity) is { } agent)
            agent.NavMeshAgent.Speed = GetSpeed.Value(entity);
    }

    [Documentation("Strategy", "Zelt", "AI", "Sets the distance from its destination at which the entity stops")]
    public static void SetNavmeshStopingDistance(Entity entity, float SetDistance) =>
        entity.GetComponent<NavMeshAgentComponent>().NavMeshAgent.StoppingDistance = SetDistance;

    [Documentation("Strategy", "Zelt", "AI", "Whether the entity is closer to its destination than this distance")]
    public static bool NavmeshReachDistance(Entity entity, float RemainingDistance = 1) =>
        entity.GetComponent<NavMeshAgentComponent>().NavMeshAgent.RemainingDistance < RemainingDistance;

    private static NavMeshAgentComponent? AgentOf(Entity entity)
    {
        if (entity.TryGetComponent(out NavMeshAgentComponent? agent))
            return agent;

        ZeltDebug.LogError($"we dont have navmesh agent on entity {entity.ContainerID}");
        return null;
    }

    /// <summary>The rotation that makes the object's forward axis point at the target.</summary>
    internal static Quaternion RotationTo(Entity target, SceneObject turned, bool fixYAxis)
    {
        var way = target.GetPosition() - turned.Position;
        if (fixYAxis)
            way.Y = 0;

        // At the target's own position there is no direction to look in.
        if (way == Vector3.Zero)
            return turned.Rotation;

        var yaw = MathF.Atan2(way.X, way.Z);
        var pitch = -MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length());
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }
}
