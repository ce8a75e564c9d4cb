using ZeltFramework.Core;

namespace Commands;

[Documentation("Battle", "GameLogic", "The battle has begun")]
public struct BattleHasBegunCommand : IGlobalCommand;

[Documentation("Fortress", "Enemy", "The fortress that closes the location has fallen: the battle is won")]
public struct LastFortressDeadCommand : IGlobalCommand;

/// <summary>The fight is over, and everybody stops. <see cref="Components.BattleOutcomeComponent"/> says how it ended.</summary>
public struct BattleDecidedCommand : IGlobalCommand;

[Documentation("Player", "The hero has died: the battle is lost")]
public struct PlayerDeadCommand : IGlobalCommand;
