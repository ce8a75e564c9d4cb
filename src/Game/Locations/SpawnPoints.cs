using System.Numerics;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A line along the road or through the air.</summary>
public struct SpawnPointContainer
{
    public RoadLineIdentifier Identifier;
    public int SortingOrder;

    /// <summary>The line's height as a share of the field's or the air's.</summary>
    public float LineRatio;

    [PhysicsLayer] public int Layer;

    public readonly SpawnPointData GetData() => new() { RoadLineId = Identifier.Id, SortingOrder = SortingOrder, Layer = Layer };
}

/// <summary>Where somebody enters, and what he takes over from his line.</summary>
public struct SpawnPointData
{
    public int RoadLineId;
    public int SortingOrder;
    public int Layer;
    public Vector3 Position;
}
