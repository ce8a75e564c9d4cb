using System.Numerics;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Enemy", "The unit is jumping onto another one")]
public sealed class JumpingInProgressTagComponent : BaseComponent, IDisposable
{
    [NonSerialized] public AliveEntity Obstacle;

    /// <summary>Where the jump began, relative to the obstacle, which may move meanwhile.</summary>
    [NonSerialized] public Vector2 StartPositionOffset;

    [NonSerialized] public float Duration;
    [NonSerialized] public float CurrentTime;
    [NonSerialized] public DeviationCurvesCollection JumpingCurves = null!;

    public void Dispose()
    {
        Obstacle = default;
        StartPositionOffset = default;
        Duration = CurrentTime = 0;
        JumpingCurves = null!;
    }
}
