using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Time", "Provider", "Somebody who tells the time of the frame")]
public interface ITimeProvider
{
    /// <summary>Seconds of the game's time that this frame lasts.</summary>
    float DeltaTime { get; }
}

[Documentation("Time", "Provider", "The time of the current frame, for whoever must not ask the engine")]
public sealed class TimeProviderComponent : BaseComponent, IWorldSingleComponent, ITimeProvider
{
    public float DeltaTime => GameEngine.Current.Clock.Delta;
}
