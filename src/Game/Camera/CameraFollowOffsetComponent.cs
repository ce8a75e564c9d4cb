using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Camera", "The camera's distance from the entity that it follows, for each game state")]
public sealed class CameraFollowOffsetComponent : BaseComponent
{
    [Stored] private GameStateToOffset[] gameStateToOffsets = [];

    /// <summary>
    /// In battle, the gap between screen edge and tower, as a share of the distance from the tower's position to its left end.
    /// </summary>
    [Stored] private float towerBattleOffset = 0.3f;

    /// <summary>Zero for a state that is not listed.</summary>
    public Vector3 GetOffset(int gameStateId)
    {
        foreach (var entry in gameStateToOffsets)
        {
            if (entry.GameStateId.Id == gameStateId)
                return entry.Offset;
        }

        return Vector3.Zero;
    }

    /// <summary>
    /// Sets the battle's offset so that the tower is seen at the left edge. To be called when the tower is complete and in its place.
    /// </summary>
    public void UpdateOffsetForBattleCamera(Actor tower, FieldInfoComponent fieldInfo)
    {
        var reach = tower.SceneObject.Position.X - tower.GetSpan().Left;
        var offset = new Vector3(fieldInfo.Center.X - fieldInfo.LeftTopCorner.X - reach * (1 + towerBattleOffset), 0, 0);
        foreach (ref var entry in gameStateToOffsets.AsSpan())
        {
            if (entry.GameStateId.Id == GameStateIdentifierMap.BattleState)
                entry.Offset = offset;
        }
    }
}

public struct GameStateToOffset
{
    public GameStateIdentifier GameStateId;
    public Vector3 Offset;
}
