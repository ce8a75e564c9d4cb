using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("GameState", "Shows the player what the lost battle brought. Their answer ends the state.")]
public sealed class LoseStateSystem : BaseGameStateSystem, IUpdatable
{
    private int keptGold;

    protected override int State => GameStateIdentifierMap.LoseState;

    /// <summary>Coins that were still flying when the player left the battle are theirs too.</summary>
    public void UpdateLocal()
    {
        if (IsCurrent)
            keptGold = Owner.World.KeepCollectedGold(keptGold);
    }

    protected override void ProcessState(int from, int to)
    {
        var world = Owner.World;
        world.GetSingleComponent<TutorialInfoComponent>()!.IsFirstBattlePassed = true;
        // Before the window comes: many close the game there instead of leaving it.
        keptGold = world.KeepCollectedGold();
        Tell(new SaveCommand());
        Tell(new ShowUICommand { UIViewType = UIIdentifierMap.LoseWindow_UIIdentifier });
    }
}
