using ZeltFramework.Core;

namespace Components;

/// <summary>The animation that the entity is playing.</summary>
public sealed class AnimationStateComponent : BaseComponent
{
    [NonSerialized] public int AnimationId;
    [NonSerialized] public bool IsPlaying;
    [NonSerialized] public float Duration;
    [NonSerialized] public float TimeInAnimation;
}
