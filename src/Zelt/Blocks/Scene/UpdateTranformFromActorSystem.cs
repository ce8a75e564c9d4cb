using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Copies the scene object's position and rotation to the entity, before other systems are updated")]
public sealed class UpdateTranformFromActorSystem : BaseSystem, IHaveActor, IPriorityUpdatable
{
    [Required] private TransformComponent transformComponent = null!;
    private SceneObject transform = null!;

    public Actor? Actor { get; set; }

    public int Priority => -100;

    public override void InitSystem()
    {
        transform = Actor!.SceneObject;
        PriorityUpdateLocal();
    }

    public void PriorityUpdateLocal()
    {
        transformComponent.SetPosition(transform.Position);
        transformComponent.SetRotation(transform.Rotation);
    }
}
