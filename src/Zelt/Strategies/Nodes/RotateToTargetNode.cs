using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

[Documentation("Strategy", "Zelt", "Movement", "Turns an object towards an entity by one step each time it runs")]
public sealed class RotateToTargetNode : InterDecision
{
    public required GenericNode<Entity> Target;

    /// <summary>Degrees per second.</summary>
    public required GenericNode<float> RotationSpeed;

    /// <summary>The object to rotate; by default that of the entity.</summary>
    public GenericNode<SceneObject>? TransformSource;

    /// <summary>Only rotates about the vertical axis.</summary>
    public bool FixYAxis = true;

    public override void Run(Entity entity)
    {
        var turned = TurnedBy(entity);
        var wanted = MovementNodes.RotationTo(Target.Value(entity), turned, FixYAxis);
        var angle = float.RadiansToDegrees(2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(turned.Rotation, wanted)), 1)));
        var step = RotationSpeed.Value(entity) * turned.Engine.Clock.Delta;
        turned.Rotation = angle <= step ? wanted : Quaternion.Slerp(turned.Rotation, wanted, step / angle);
    }

    /// <summary>Whether the object looks straight at the target, also vertically.</summary>
    public bool IsRotatingComplete(Entity entity)
    {
        var turned = TurnedBy(entity);
        var way = Target.Value(entity).GetPosition() - turned.Position;
        var forward = Vector3.Transform(Vector3.UnitZ, turned.Rotation);
        // Uses the arctangent, since the cosine of such a small angle cannot be told from 1.
        return MathF.Atan2(Vector3.Cross(forward, way).Length(), Vector3.Dot(forward, way)) < float.DegreesToRadians(0.05f);
    }

    private SceneObject TurnedBy(Entity entity) => TransformSource?.Value(entity) ?? entity.GetTransform();
}
