using System.Numerics;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A line along which enemies come, on the road or through the air.</summary>
public struct SpawnPointContainer
{
    public RoadLineIdentifier Identifier;
    public int SortingOrder;

    /// <summary>The line's height, as a share of the height of the field or the air.</summary>
    public float LineRatio;

    [PhysicsLayer] public int Layer;

    public readonly SpawnPointData GetData() => new() { RoadLineId = Identifier.Id, SortingOrder = SortingOrder, Layer = Layer };
}

/// <summary>Where an enemy enters, and what it takes over from its line.</summary>
public struct SpawnPointData
{
    public int RoadLineId;
    public int SortingOrder;
    public int Layer;
    public Vector3 Position;
}
