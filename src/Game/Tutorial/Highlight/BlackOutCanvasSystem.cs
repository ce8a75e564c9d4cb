using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Darkens the screen behind the tutorial's canvas")]
public sealed class BlackOutCanvasSystem : BaseSystem, IHaveActor, IReactCommand<ShowBlackOutCommand>
{
    /// <summary>How dark the cover over a battle is: the battle goes on below it and has to be seen.</summary>
    private const float strengthInBattle = 0.5f;

    private BlackoutMonoComponent view = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem() => view = Actor!.SceneObject.GetInTree<BlackoutMonoComponent>()!;

    public void CommandReact(ShowBlackOutCommand command)
    {
        var isInBattle = EntityManager.GetSingleComponent<GameStateComponent>()!.IsNeededState(GameStateIdentifierMap.BattleState);
        view.Show(command.Active, isInBattle ? strengthInBattle : 1, catchesTouch: !isInBattle);
    }
}
