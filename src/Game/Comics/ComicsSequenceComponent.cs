using SceneEngine;
using Tweens;
using ZeltFramework.Core;

namespace Components;

[Documentation("Visual", "A comic that shows one picture at a time; no system plays it, FrameAnimator does the work")]
public sealed class ComicsSequenceComponent : BaseComponent
{
    public Sprite[] Frames = [];

    /// <summary>Seconds that a picture stays between fading in and fading out.</summary>
    public float FrameTime;

    public FadeParams FadeParams = new();
}
