using ZeltFramework.Core;

namespace Commands;

[Documentation("Battle", "GameLogic", "The battle has begun")]
public struct BattleHasBegunCommand : IGlobalCommand;

[Documentation("Fortress", "Enemy", "The fortress that closes the location has fallen: the battle is won")]
public struct LastFortressDeadCommand : IGlobalCommand;

/// <summary>The fight is over, however it ended: nobody is to fight on.</summary>
public struct BattleDecidedCommand : IGlobalCommand;

/// <summary>The fight is over and won; its rewards are still to come.</summary>
public struct BattleWonCommand : IGlobalCommand;

[Documentation("Player", "The hero has died: the battle is lost")]
public struct PlayerDeadCommand : IGlobalCommand;
