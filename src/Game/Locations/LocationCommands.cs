using ZeltFramework.Core;

namespace Commands;

[Documentation("GameState", "Drop everything that belongs to the last battle")]
public struct ResetStateCommand : IGlobalCommand;
