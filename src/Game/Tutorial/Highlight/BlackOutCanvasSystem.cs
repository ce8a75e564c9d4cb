using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Shades the screen behind the tutorial's canvas")]
public sealed class BlackOutCanvasSystem : BaseSystem, IHaveActor, IReactCommand<ShowBlackOutCommand>
{
    private BlackoutMonoComponent view = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem() => view = Actor!.SceneObject.GetInTree<BlackoutMonoComponent>()!;

    public void CommandReact(ShowBlackOutCommand command) => view.Show(command.Active);
}
