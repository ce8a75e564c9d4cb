using ZeltFramework.Core;

namespace Commands;

public struct TowerLoadFinishedCommand : IGlobalCommand;

/// <summary>The blocks were stacked anew, whether or not their number changed.</summary>
public struct TowerBlockCountUpdatedCommand : IGlobalCommand;

/// <summary>Puts a bought block on top; its price becomes part of what it sells for.</summary>
public struct AddBlockToTowerCommand : IGlobalCommand
{
    public int AddCost;
}

/// <summary>To a block that got another place because one below it is gone, or because the player moved one past it.</summary>
public struct StoreyMovedCommand : ICommand
{
    /// <summary>How far its old place lies above the new one.</summary>
    public float Height;

    /// <summary>From the bottom of the lowest one that fell with it up to this one.</summary>
    public float Foot;
}

public struct RedrawTowerBlockCommand : IGlobalCommand;

public struct StartDraggingTowerBlockCommand : IGlobalCommand
{
    public Entity TowerBlock;
}

/// <summary>The block may have been sold just now; it still lives until the end of the frame.</summary>
public struct EndDraggingTowerBlockCommand : IGlobalCommand
{
    public Entity TowerBlock;
}

/// <summary>The block has got a weapon and needs the button that upgrades it.</summary>
public struct DrawUpgradeWeaponUICommand : IGlobalCommand
{
    public Entity Block;
}
