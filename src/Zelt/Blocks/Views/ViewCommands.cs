using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

[Documentation("Zelt", "Replaces the entity's view by a new one")]
public struct RespawnViewCommand : ICommand;

[Documentation("Visual", "Shows the entity as it looks at this level")]
public struct UpdateVisualToLevelCommand : ICommand
{
    public int Level;
}

public struct SetLayerCommand : ICommand
{
    public int LayerIndex;
}

[Documentation("Skin", "Animation", "Sets the skin of the entity's skeleton")]
public struct SetSkinCommand : ICommand
{
    public SkeletonSkin Skin;
}

[Documentation("Character", "Sets the sorting order by which the entity is drawn in front of or behind others")]
public struct SetSortingCommand : ICommand
{
    public int SortingOrder;
}

[Documentation("Visual", "Sets how large the entity is")]
public struct SetScaleCommand : ICommand
{
    public Vector3 Scale;
}
