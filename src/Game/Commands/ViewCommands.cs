using SceneEngine;
using System.Numerics;
using ZeltFramework.Core;

namespace Commands;

/// <summary>Replaces the entity's view by a new one.</summary>
public struct RespawnViewCommand : ICommand;

public struct UpdateVisualToLevelCommand : ICommand
{
    public int Level;
}

public struct SetLayerCommand : ICommand
{
    public int LayerIndex;
}

public struct SetSkinCommand : ICommand
{
    public SkeletonSkin Skin;
}

public struct SetSortingCommand : ICommand
{
    public int SortingOrder;
}

public struct SetScaleCommand : ICommand
{
    public Vector3 Scale;
}

/// <summary>Places the effect at a point of the world.</summary>
public struct SpawnFXToCoordCommand : IGlobalCommand
{
    public int FXId;
    public Vector3 Coord;
}

/// <summary>Every laser draws its line anew.</summary>
public struct RedrawLaserCommand : IGlobalCommand;

public struct RedrawLineCommand : ICommand
{
    public Vector3 StartPosition;
    public Vector3 EndPosition;
    public int VisualStyleId;
}

public struct ShowLineFxCommand : ICommand
{
    public bool Show;
    public int VisualStyleId;
}
