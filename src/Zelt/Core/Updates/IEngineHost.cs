namespace ZeltFramework.Core;

/// <summary>What the core needs from the engine in which the worlds run. The game controller implements it.</summary>
public interface IEngineHost
{
    /// <summary>The engine that is used for random numbers.</summary>
    static IEngineHost Current { get; set; } = new Alone();

    /// <summary>A whole number from 0 up to, not including, <paramref name="end"/>; 0 for 0.</summary>
    int RandomBelow(int end);

    /// <summary>Completes on the main thread after that many seconds of game time.</summary>
    Task Wait(float seconds, CancellationToken stop);

    /// <summary>Used while no engine is running.</summary>
    private sealed class Alone : IEngineHost
    {
        public int RandomBelow(int end) => Random.Shared.Next(end);

        public Task Wait(float seconds, CancellationToken stop) => Task.Delay(TimeSpan.FromSeconds(seconds), stop);
    }
}
