using ZeltFramework.Core;

namespace Components;

/// <summary>
/// Saves the place of an entity whose <see cref="TransformComponent"/> is not saved. Loading does not move the entity there.
/// </summary>
[Documentation("Actor", "Character",
    "этот компонент содержит в себе сохранённые данные о позиции и вращении актора, это сделано чтобы отделить эти данные от существования трансформы")]
public sealed class SavePositionComponent : BaseComponent, IBeforeSerializationComponent
{
    [Field(0)] public Vector3Serialize Position;

    /// <summary>Degrees about x, y and z.</summary>
    [Field(1)] public Vector3Serialize Rotation;

    public void BeforeSync()
    {
        // The component in a template has no owner.
        if (Owner is null || !Owner.TryGetComponent(out TransformComponent? transform))
            return;

        transform.BeforeSync();
        Position = transform.PositionSave;
        Rotation = transform.RotationSave;
    }
}
