using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Time", "Provider", "Somebody who tells the time of the frame")]
public interface ITimeProvider
{
    /// <summary>The length of this frame in seconds of game time.</summary>
    float DeltaTime { get; }
}

[Documentation("Time", "Provider", "The time of the current frame, for whoever must not ask the engine")]
public sealed class TimeProviderComponent : BaseComponent, IWorldSingleComponent, ITimeProvider
{
    public float DeltaTime => GameEngine.Current.Clock.Delta;
}
