using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Puts objects of the scenery at the heights of the road's lines.</summary>
public sealed class RoadMonoComponent : Script
{
    [Stored] private RoadContainer[] roadContainers = [];

    public RoadLineIdentifier[] AvailableRoads = [];

    public void SetRoadY(int roadLineId, float y)
    {
        foreach (var road in roadContainers)
        {
            if (road.Identifier.Id == roadLineId)
                road.RoadTransform.Position = road.RoadTransform.Position with { Y = y };
        }
    }
}

public struct RoadContainer
{
    public SceneObject RoadTransform;
    public RoadLineIdentifier Identifier;
}
