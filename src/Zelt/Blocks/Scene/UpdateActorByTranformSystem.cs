using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Late in each frame, copies the entity's position and rotation to its scene object if they were set")]
public sealed class UpdateActorByTranformSystem : BaseSystem, IHaveActor, ILateUpdatable
{
    [Required] private TransformComponent transformComponent = null!;
    private SceneObject transform = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        transform = Actor!.SceneObject;
        transformComponent.SetPosition(transform.Position);
        transformComponent.SetRotation(transform.Rotation);
    }

    public void UpdateLateLocal()
    {
        if (!transformComponent.IsDirty)
            return;

        transform.Position = transformComponent.Position;
        transform.Rotation = transformComponent.Rotation;
        transformComponent.IsDirty = false;
    }
}
