using ZeltFramework.Core;

namespace Components;

/// <remarks>A timer that has run out is gone.</remarks>
[Documentation("Timers", "GameLogic", "Timers that count down on an entity, by the hash of their identifier")]
public sealed class TimersHolderComponent : BaseComponent
{
    private readonly Dictionary<int, float> timers = new(8);

    /// <summary>Starts the timer, anew if it runs already.</summary>
    public void AddTimer(int index, float value) => timers[index] = value;

    public void RemoveTimer(int index) => timers.Remove(index);

    public bool IsContainsTimer(int index) => timers.ContainsKey(index);

    /// <summary>Takes so many seconds off a timer that must be there.</summary>
    public void UpdateTimer(int index, float value)
    {
        var left = timers[index] - value;
        if (left < 0)
            timers.Remove(index);
        else
            timers[index] = left;
    }

    public void UpdateAllTimers(float value)
    {
        // Entries may be removed and overwritten while the dictionary is walked, only not added.
        foreach (var index in timers.Keys)
            UpdateTimer(index, value);
    }
}
