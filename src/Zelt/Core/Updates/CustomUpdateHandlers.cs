using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <summary>Calls back every so many seconds and adds the seconds up.</summary>
public sealed class CustomUpdateHandler(float interval, Action onUpdate) : ICustomUpdatable
{
    public float Interval { get; } = interval;

    public float Elapsed { get; set; }

    public void UpdateCustom()
    {
        onUpdate();
        Elapsed += Interval;
    }
}

/// <summary>Calls back every so many seconds and counts the rounds.</summary>
public sealed class CustomUpdateCounterHandler(float interval, Action onUpdate) : ICustomUpdatable
{
    public float Interval { get; } = interval;

    public int RoundsPassed { get; set; }

    public void UpdateCustom()
    {
        onUpdate();
        RoundsPassed++;
    }
}
