using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Physics", "Puts the entity's scene object and those below it on another layer")]
public sealed class GameObjectLayersSystem : BaseSystem, IHaveActor, IReactCommand<SetLayerCommand>
{
    [Required] private ActorChildsProviderComponent actorChilds = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void CommandReact(SetLayerCommand command)
    {
        foreach (var child in actorChilds.GameObjects)
            child.Layer = command.LayerIndex;
    }
}
