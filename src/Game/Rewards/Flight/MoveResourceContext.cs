using System.Numerics;
using SceneEngine;

namespace Systems;

/// <summary>An icon on its way.</summary>
public struct MoveResourceContext
{
    public SceneObject Resource;
    public int CounterID;

    /// <summary>How much of the reward it carries.</summary>
    public int Amount;

    public Vector3 StartPosition;
    public SceneObject? TargetTransform;

    /// <summary>Where the target was last.</summary>
    public Vector3 AlternativeTargetPosition;

    /// <summary>Seconds of the flight.</summary>
    public float Duration;

    public float CurrentTime;

    /// <summary>Seconds that it still waits before it flies.</summary>
    public float Delay;

    /// <summary>For a flight of several parts, one after another.</summary>
    public AnimationStageContext[]? AnimationStages;
}
