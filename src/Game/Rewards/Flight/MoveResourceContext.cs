using System.Numerics;
using SceneEngine;

namespace Systems;

/// <summary>An icon of a reward on its flight.</summary>
public struct MoveResourceContext
{
    public SceneObject Resource;
    public int CounterID;

    /// <summary>The part of the reward that the icon brings.</summary>
    public int Amount;

    public Vector3 StartPosition;
    public SceneObject? TargetTransform;

    /// <summary>The target's last place, in case it disappears.</summary>
    public Vector3 AlternativeTargetPosition;

    /// <summary>How far from the straight way it is in the middle of the flight.</summary>
    public Vector3 Bow;

    /// <summary>Seconds that the flight takes.</summary>
    public float Duration;

    public float CurrentTime;

    /// <summary>Seconds until the flight begins.</summary>
    public float Delay;

    /// <summary>The parts of the flight, if it has several.</summary>
    public AnimationStageContext[]? AnimationStages;
}
