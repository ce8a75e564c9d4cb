using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Tower", "Hides the button that sells blocks while the tower is as high as it can be")]
public sealed class AddTowerBlockButtonSystem : BaseSystem, IHaveActor, IReactGlobalCommand<TowerBlockCountUpdatedCommand>
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        if (TowerBlocksHolderComponent.Current is { } tower)
            Actor!.SceneObject.Active = tower.HasRoom;
    }

    public void CommandGlobalReact(TowerBlockCountUpdatedCommand command) => InitSystem();
}
