using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("GameState", "Opens the window of a lost battle, whose button ends the state")]
public sealed class LoseStateSystem : BaseGameStateSystem
{
    protected override int State => GameStateIdentifierMap.LoseState;

    protected override void ProcessState(int from, int to) => Tell(new ShowUICommand { UIViewType = UIIdentifierMap.LoseWindow_UIIdentifier });
}
