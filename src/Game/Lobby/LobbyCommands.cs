using ZeltFramework.Core;

namespace Commands;

[Documentation("GameState", "The player pressed the lobby's start button")]
public struct StartGameCommand : IGlobalCommand;
