using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "On the tower: how a block looks while the player drags it")]
public sealed class DraggingSettingsComponent : BaseComponent
{
    public Vector3 Scale = new(1.3f);

    [Stored, SortingLayer] private int layer = 0;

    public int SortingOrder;

    /// <summary>Sorting order of the gun that the block carries.</summary>
    public int ChildrenSortingOrder;

    /// <summary>The index of the sorting layer.</summary>
    public int Layer => layer;

    public static IReadOnlyList<string> GetSortingLayerNames() => GameEngine.Current.Assets.Settings.SortingLayers;
}
