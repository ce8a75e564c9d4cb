using Components;
using System.Numerics;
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

[Documentation("Character", "Stats", "Takes health from the entity that hears it")]
public struct DamageCommand<T> : ICommand where T : struct
{
    public Entity? DamageDealer;
    public int DmgType;
    public T DamageValue;
}

[Documentation("Character", "The entity's health has run out")]
public struct IsDeadCommand : ICommand;

[Documentation("Character", "Stats", "Shows the number that a hit took, at a place in the world")]
public struct ShowDamageCommand : IGlobalCommand
{
    public float Value;
    public Vector3 Position;
    public DamageReactionType ReactionType;
    public int DamageType;
}

[Documentation("UI", "We send this command to ui like bars, with force them to redraw with new values")]
public struct RedrawBarCommand<T> : ICommand where T : struct
{
    public T CurrentValue;
    public T MaxValue;
    public bool ShowValue;
}

[Documentation("HealthBar", "Lays a health bar down, or stands it up")]
public struct SetHPBarOrientationCommand : ICommand
{
    public bool VerticalBar;
}

[Documentation("HealthBar", "Visual", "Shows the health bars")]
public struct ShowHPBarCommand : IGlobalCommand;

[Documentation("Weapon", "Player", "Shows or hides the line along which the player aims")]
public struct SetManualAimVisualCommand : IGlobalCommand
{
    public bool IsEnable;
}
