using ZeltFramework.Core;

namespace Components;

[Documentation("Animation", "The last attack or death animation of the entity, and how far it has come")]
public sealed class AnimationStateComponent : BaseComponent
{
    [NonSerialized] public int AnimationId;
    [NonSerialized] public bool IsPlaying;
    [NonSerialized] public float Duration;
    [NonSerialized] public float TimeInAnimation;
}
