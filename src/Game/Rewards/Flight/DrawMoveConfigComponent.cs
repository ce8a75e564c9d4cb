using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("DrawRule", "Visual", "How something flies: an enemy, its shot, or the icon of a reward")]
public sealed class DrawMoveConfigComponent : BaseComponent
{
    /// <summary>Seconds of a flight.</summary>
    [Stored] private float duration = 1;

    /// <summary>Seconds before a flight; an icon takes any part of them.</summary>
    [Stored] private float delay = 0.1f;

    [Stored] private bool isControlledByCurves = false;
    [Stored] private DeviationCurvesCollection deviationCurvesCollections = new();
    [Stored] private bool isStartPositionRandom = false;

    /// <summary>How far around their place icons start.</summary>
    [Stored] private float positionRandomRadius = 0.3f;

    public float Duration => duration;

    public float Delay => delay;

    public bool IsControlledByCurves => isControlledByCurves;

    public DeviationCurvesCollection DeviationCurvesCollections => deviationCurvesCollections;

    public bool IsStartPositionRandom => isStartPositionRandom;

    public float PositionRandomRadius => positionRandomRadius;

    /// <summary>Where it is on its way, straight or by the curves.</summary>
    public Vector3 GetPosition(Vector3 start, Vector3 end, float progress) => isControlledByCurves
        ? deviationCurvesCollections.GetValueByCurves(progress, start, end)
        : Vector3.Lerp(start, end, progress);
}
