using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("GameState", "Shows the player what the lost battle brought. Their answer ends the state.")]
public sealed class LoseStateSystem : BaseGameStateSystem
{
    protected override int State => GameStateIdentifierMap.LoseState;

    protected override void ProcessState(int from, int to)
    {
        var world = Owner.World;
        world.GetSingleComponent<TutorialInfoComponent>()!.IsFirstBattlePassed = true;
        // Before the window comes: many close the game there instead of leaving it.
        world.KeepCollectedGold();
        Tell(new SaveCommand());
        Tell(new ShowUICommand { UIViewType = UIIdentifierMap.LoseWindow_UIIdentifier });
    }
}
