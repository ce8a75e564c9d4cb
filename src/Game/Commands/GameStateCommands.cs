using ZeltFramework.Core;

namespace Commands;

/// <summary>The new state is already set: the state's own system starts its work now.</summary>
public struct TransitionGameStateCommand : IGlobalCommand
{
    public int From;
    public int To;
}

/// <summary>Only the state machine sends this, before it leaves a state by force.</summary>
public struct StopGameStateGlobalCommand(int gameState) : IGlobalCommand
{
    public int GameState = gameState;
}

/// <summary>
/// The state's work is done: its successor starts in the state machine's next update. Dropped unless it is the current state.
/// </summary>
public struct EndGameStateCommand(int gameState) : IGlobalCommand
{
    public int GameState = gameState;
}

/// <summary>Changes to the state in the state machine's next update, whatever the current one is then.</summary>
public struct ForceGameStateTransitionGlobalCommand : IGlobalCommand
{
    public int GameState;
}

/// <summary>The player pressed the lobby's start button.</summary>
public struct StartGameCommand : IGlobalCommand;

public struct LocationLoadFinishedCommand : IGlobalCommand;

/// <summary>Drop everything that belongs to the last battle.</summary>
public struct ResetStateCommand : IGlobalCommand;
