using Components;
using System.Numerics;
using ZeltFramework.Core;

namespace Commands;

public struct BattleHasBegunCommand : IGlobalCommand;

/// <summary>The fortress that closes the location has fallen: the battle is won.</summary>
public struct LastFortressDeadCommand : IGlobalCommand;

/// <summary>The fight is over and won; its rewards are still to come.</summary>
public struct BattleWonCommand : IGlobalCommand;

public struct PlayerDeadCommand : IGlobalCommand;

/// <summary>Takes health from the entity that hears it.</summary>
public struct DamageCommand<T> : ICommand where T : struct
{
    public Entity? DamageDealer;
    public int DmgType;
    public T DamageValue;
}

/// <summary>The entity's health has run out.</summary>
public struct IsDeadCommand : ICommand;

/// <summary>Shows the number that a hit took, at a place in the world.</summary>
public struct ShowDamageCommand : IGlobalCommand
{
    public float Value;
    public Vector3 Position;
    public DamageReactionType ReactionType;
    public int DamageType;
}

public struct RedrawBarCommand<T> : ICommand where T : struct
{
    public T CurrentValue;
    public T MaxValue;
    public bool ShowValue;
}

public struct SetHPBarOrientationCommand : ICommand
{
    public bool VerticalBar;
}

public struct ShowHPBarCommand : IGlobalCommand;

public struct SetManualAimVisualCommand : IGlobalCommand
{
    public bool IsEnable;
}
