namespace ZeltFramework.Core;

/// <summary>The engine around the worlds, as far as the core needs it. The game controller stands for the real one.</summary>
public interface IEngineHost
{
    /// <summary>Where the core draws its chance.</summary>
    static IEngineHost Current { get; set; } = new Alone();

    /// <summary>A whole number from 0 up to, not including, <paramref name="end"/>; 0 for 0.</summary>
    int RandomBelow(int end);

    /// <summary>Goes on, on the main thread, after so many seconds of the game's time.</summary>
    Task Wait(float seconds, CancellationToken stop);

    /// <summary>Serves as long as no engine runs.</summary>
    private sealed class Alone : IEngineHost
    {
        public int RandomBelow(int end) => Random.Shared.Next(end);

        public Task Wait(float seconds, CancellationToken stop) => Task.Delay(TimeSpan.FromSeconds(seconds), stop);
    }
}
