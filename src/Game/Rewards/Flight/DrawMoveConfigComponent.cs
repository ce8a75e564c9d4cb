using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("DrawRule", "Visual", "How something flies: an enemy, its shot, or the icon of a reward")]
public sealed class DrawMoveConfigComponent : BaseComponent
{
    /// <summary>Seconds of a flight.</summary>
    [Stored] private float duration = 1;

    /// <summary>Seconds that an enemy waits before a flight. An icon waits for a random part of them, a shot not at all.</summary>
    [Stored] private float delay = 0.1f;

    [Stored] private bool isControlledByCurves = false;
    [Stored] private DeviationCurvesCollection deviationCurvesCollections = new();
    [Stored] private bool isStartPositionRandom = false;

    /// <summary>How far from their place icons start at random.</summary>
    [Stored] private float positionRandomRadius = 0.3f;

    /// <summary>How far icons leave the straight way at most, each to a side of its own: a swarm, not a chain.</summary>
    [Stored] private float bow = 0;

    public float Duration => duration;

    public float Delay => delay;

    public bool IsControlledByCurves => isControlledByCurves;

    public DeviationCurvesCollection DeviationCurvesCollections => deviationCurvesCollections;

    public bool IsStartPositionRandom => isStartPositionRandom;

    public float PositionRandomRadius => positionRandomRadius;

    public float Bow => bow;

    /// <summary>The place at that progress of the flight, on a straight line or along the curves.</summary>
    public Vector3 GetPosition(Vector3 start, Vector3 end, float progress) => isControlledByCurves
        ? deviationCurvesCollections.GetValueByCurves(progress, start, end)
        : Vector3.Lerp(start, end, progress);
}
