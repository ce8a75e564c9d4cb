using ZeltFramework.Core;

namespace Commands;

[Documentation("Location", "The location and its scenery are there")]
public struct LocationLoadFinishedCommand : IGlobalCommand;

[Documentation("GameState", "Drop everything that belongs to the last battle")]
public struct ResetStateCommand : IGlobalCommand;
