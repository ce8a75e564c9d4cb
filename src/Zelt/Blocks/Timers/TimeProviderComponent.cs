using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Time", "Provider", "Gives the length of the current frame")]
public interface ITimeProvider
{
    /// <summary>The length of this frame in seconds of game time.</summary>
    float DeltaTime { get; }
}

[Documentation("Time", "Provider", "The length of the current frame, for code that must not use the engine directly")]
public sealed class TimeProviderComponent : BaseComponent, IWorldSingleComponent, ITimeProvider
{
    public float DeltaTime => GameEngine.Current.Clock.Delta;
}
