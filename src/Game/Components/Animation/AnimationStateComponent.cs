using ZeltFramework.Core;

namespace Components;

/// <summary>The animation that the entity is playing.</summary>
public sealed class AnimationStateComponent : BaseComponent, IDisposable
{
    [NonSerialized] public int AnimationId;
    [NonSerialized] public bool IsPlaying;
    [NonSerialized] public float Duration;
    [NonSerialized] public float TimeInAnimation;

    /// <summary>The component may serve another entity next, which plays nothing yet.</summary>
    public void Dispose() => (AnimationId, IsPlaying, Duration, TimeInAnimation) = (0, false, 0, 0);
}
