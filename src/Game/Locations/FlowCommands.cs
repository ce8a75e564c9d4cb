using ZeltFramework.Core;

namespace Commands;

[Documentation("GameState", "The player pressed the lobby's start button")]
public struct StartGameCommand : IGlobalCommand;

[Documentation("Location", "The location and its scenery are there")]
public struct LocationLoadFinishedCommand : IGlobalCommand;

[Documentation("GameState", "Drop everything that belongs to the last battle")]
public struct ResetStateCommand : IGlobalCommand;
