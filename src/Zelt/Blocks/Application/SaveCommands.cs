using ZeltFramework.Core;

namespace Commands;

[Documentation("Save", "Writes the player's progress to the saved game")]
public struct SaveCommand : IGlobalCommand;

[Documentation("Load", "Reads the saved game into the player again")]
public struct LoadCommand : IGlobalCommand;

/// <remarks>Also sent when there was no saved game or it could not be read.</remarks>
[Documentation("Player", "The attempt to load the player is over")]
public struct PlayerWasLoadedCommand : IGlobalCommand;
