using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>The place of an entity, with or without a scene object.</summary>
public sealed class TransformComponent : BaseComponent, IAfterSerializationComponent, IBeforeSerializationComponent
{
    [Field(0)] public Vector3Serialize PositionSave { get; set; }

    /// <summary>Degrees about x, y and z, from 0 to 360.</summary>
    [Field(1)] public Vector3Serialize RotationSave { get; set; }

    /// <summary>The place was set but not yet passed on to the scene object. <see cref="Translate"/> does not set this.</summary>
    public bool IsDirty { get; set; }

    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public void SetPosition(Vector3 position)
    {
        Position = position;
        IsDirty = true;
    }

    public void SetRotation(Quaternion rotation)
    {
        Rotation = rotation;
        IsDirty = true;
    }

    public void Translate(Vector3 direction) => Position += direction;

    public void BeforeSync()
    {
        PositionSave = new(Position);
        // One rotation can be written with different angles. Keeps the old ones, so that saving does not change them each time.
        if (Pose.FromDegrees(RotationSave.AsVector) != Rotation)
            RotationSave = new(Pose.ToDegrees(Rotation));
    }

    public void AfterSync()
    {
        Position = PositionSave.AsVector;
        Rotation = Pose.FromDegrees(RotationSave.AsVector);
    }
}
