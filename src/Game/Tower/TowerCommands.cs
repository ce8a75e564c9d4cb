using ZeltFramework.Core;

namespace Commands;

[Documentation("Tower", "This command is sent when Tower is loaded")]
public struct TowerLoadFinishedCommand : IGlobalCommand;

/// <remarks>Comes after every new stacking, whether or not the number changed.</remarks>
[Documentation("Tower", "UI", "This command indicates that tower block count was updated")]
public struct TowerBlockCountUpdatedCommand : IGlobalCommand;

/// <remarks>The price becomes part of what the block sells for.</remarks>
[Documentation("Purchases", "Puts a bought block on top of the tower")]
public struct AddBlockToTowerCommand : IGlobalCommand
{
    public int AddCost;
}

/// <summary>To a block that got another place.</summary>
public struct StoreyMovedCommand : ICommand
{
    /// <summary>How far its old place lies above the new one.</summary>
    public float Height;

    /// <summary>One below it is gone. Otherwise it makes room for one that the player moves past it.</summary>
    public bool IsFall;

    /// <summary>From the bottom of the lowest one that fell with it up to this one.</summary>
    public float Foot;
}

[Documentation("Tower", "Puts the blocks of the tower and their widgets in their places again")]
public struct RedrawTowerBlockCommand : IGlobalCommand;

[Documentation("Tower", "The player has picked up a block")]
public struct StartDraggingTowerBlockCommand : IGlobalCommand
{
    public Entity TowerBlock;
}

/// <remarks>The block may have been sold just now; it still lives until the end of the frame.</remarks>
[Documentation("Tower", "The player has let go of a block")]
public struct EndDraggingTowerBlockCommand : IGlobalCommand
{
    public Entity TowerBlock;
}

/// <summary>The player wants to see the guns for another block.</summary>
public struct GunOffersOpenedCommand : IGlobalCommand;

[Documentation("UI", "Weapon", "The block has got a weapon and needs the button that upgrades it")]
public struct DrawUpgradeWeaponUICommand : IGlobalCommand
{
    public Entity Block;
}
