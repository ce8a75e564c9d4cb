using ZeltFramework.Core;

namespace Components;

/// <remarks>A timer is removed when its time is over.</remarks>
[Documentation("Timers", "GameLogic", "Timers that count down on an entity, by the hash of their identifier")]
public sealed class TimersHolderComponent : BaseComponent
{
    private readonly Dictionary<int, float> timers = new(8);

    /// <summary>Starts the timer, again if it is running already.</summary>
    public void AddTimer(int index, float value) => timers[index] = value;

    public void RemoveTimer(int index) => timers.Remove(index);

    public bool IsContainsTimer(int index) => timers.ContainsKey(index);

    /// <summary>Subtracts the seconds from this timer, which must exist.</summary>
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
        // During the loop, entries may be removed or changed but not added.
        foreach (var index in timers.Keys)
            UpdateTimer(index, value);
    }
}
