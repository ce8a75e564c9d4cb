using ZeltFramework.Core;

namespace Commands;

/// <summary>Sent when the new state is already set, so that the system for this state starts its work.</summary>
[Documentation("GameState", "GameLogic", "we send this command with context of switching phase")]
public struct TransitionGameStateCommand : IGlobalCommand
{
    public int From;
    public int To;
}

[Documentation("GameLogic", "GameState",
    "we send this command when we need stop state, this is service command, u dont need send it manualy, we send it from main game state system")]
public struct StopGameStateGlobalCommand(int gameState) : IGlobalCommand
{
    public int GameState = gameState;
}

/// <remarks>The next state starts with the state machine's next update. Ignored unless the state is the current one.</remarks>
[Documentation("GameState", "GameLogic", "The work of a game state is done")]
public struct EndGameStateCommand(int gameState) : IGlobalCommand
{
    public int GameState = gameState;
}

/// <remarks>The state changes with the state machine's next update.</remarks>
[Documentation("GameState", "Global", "Changes to a state of the game, whatever the current one is")]
public struct ForceGameStateTransitionGlobalCommand : IGlobalCommand
{
    public int GameState;
}

[Documentation("Location", "The location and its scenery have been loaded")]
public struct LocationLoadFinishedCommand : IGlobalCommand;
