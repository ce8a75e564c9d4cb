using SceneEngine;
using ZeltFramework.Core;

namespace Components;

public interface ITimeProvider
{
    /// <summary>Seconds of the game's time that this frame lasts.</summary>
    float DeltaTime { get; }
}

public sealed class TimeProviderComponent : BaseComponent, IWorldSingleComponent, ITimeProvider
{
    public float DeltaTime => GameEngine.Current.Clock.Delta;
}
