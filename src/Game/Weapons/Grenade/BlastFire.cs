using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The drawing of a burst: it leaps up from the road, stands for a moment, and sinks into the cloud that rises from there.</summary>
public sealed class BlastFire : Script
{
    private const float SecondsToLeap = 0.09f, SecondsToStand = 0.2f, SecondsToSink = 0.12f;

    [Stored] private SceneObject smoke = null!;

    private float time;

    protected override void OnEnable() => Show(time = 0);

    protected override void LateUpdate() => Show(time += Engine.Clock.Delta);

    private void Show(float time)
    {
        var leap = Ease.OutBack.At(Math.Min(time / SecondsToLeap, 1));
        var sunk = Math.Clamp((time - SecondsToLeap - SecondsToStand) / SecondsToSink, 0, 1);
        smoke.Active = sunk > 0;
        Host.LocalScale = new Vector3(float.Lerp(0.45f, 1, leap) * (1 - 0.35f * sunk), float.Lerp(0.3f, 1, leap) * (1 - sunk * sunk), 1);
    }
}
