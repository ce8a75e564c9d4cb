using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <summary>Once registered with a world, calls back at a fixed interval and adds up the seconds.</summary>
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

/// <summary>Once registered with a world, calls back at a fixed interval and counts the calls.</summary>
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
