using System.Numerics;
using ZeltFramework.Core;

namespace Components;

/// <summary>Where an entity is, whether it has a scene object or not.</summary>
public sealed class TransformComponent : BaseComponent
{
    public Vector3 Position { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <summary>The place was set and has not reached the scene object yet. <see cref="Translate"/> doesn't count.</summary>
    public bool IsDirty { get; set; }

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
}
