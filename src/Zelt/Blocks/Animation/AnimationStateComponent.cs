using ZeltFramework.Core;

namespace Components;

[Documentation("Animation", "The animation that the entity is playing")]
public sealed class AnimationStateComponent : BaseComponent
{
    [NonSerialized] public int AnimationId;
    [NonSerialized] public bool IsPlaying;
    [NonSerialized] public float Duration;
    [NonSerialized] public float TimeInAnimation;
}
