using SceneEngine;

namespace Components;

/// <summary>Says "press me": its object grows a little and shrinks again, as long as it is there.</summary>
public sealed class Breathing : Script
{
    [Stored] private float scale = 1.03f;

    /// <summary>Seconds of one breath in or out.</summary>
    [Stored] private float duration = 0.8f;

    /// <summary>Seconds before the first one.</summary>
    [Stored] private float delay = 0;

    protected override void Start() => Host.TweenScale(Host.LocalScale * scale, duration)
        .Eased(Ease.InOutSine).Looped(-1, LoopType.Yoyo).Delayed(delay).InRealTime();
}
