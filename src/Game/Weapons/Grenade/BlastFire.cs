using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The fire of a burst: a ball that leaps up from the road, swells and turns to smoke.</summary>
public sealed class BlastFire : Script
{
    private const float SecondsToLeap = 0.07f, SecondsOfStage = 0.07f;

    /// <summary>How much larger it grows in a second.</summary>
    private const float Growth = 0.5f;

    /// <summary>Its drawings, one after the other.</summary>
    [Stored] private Sprite[] stages = [];

    /// <summary>Into this it dissolves at last.</summary>
    [Stored] private SceneObject smoke = null!;

    private float time;

    protected override void OnEnable() => Show(time = 0);

    protected override void LateUpdate() => Show(time += Engine.Clock.Delta);

    private void Show(float time)
    {
        var leap = Ease.OutBack.At(Math.Min(time / SecondsToLeap, 1));
        var stage = (int)(time / SecondsOfStage);
        smoke.Active = stage >= stages.Length - 1;
        Host.Get<SpriteRenderer>()!.Sprite = stage < stages.Length ? stages[stage] : null;
        Host.LocalScale = new Vector3(float.Lerp(0.45f, 1, leap) + Growth * time, float.Lerp(0.3f, 1, leap) + Growth * time, 1);
    }
}
