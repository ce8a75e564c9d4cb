namespace ZeltFramework.Core.Helpers;

/// <summary>Keeps what is written to it within its bounds. The value that it starts with may lie outside.</summary>
public sealed class ReactiveValueClamped<T>(T currentState, T min, T max) : ReactiveValue<T>(currentState)
    where T : IComparable<T>, IEquatable<T>
{
    public T Min { get; } = min;

    public T Max { get; private set; } = max;

    public override T CurrentValue
    {
        get => base.CurrentValue;
        set => base.CurrentValue = value.CompareTo(Max) > 0 ? Max : value.CompareTo(Min) < 0 ? Min : value;
    }

    /// <summary>Holds from the next write on.</summary>
    public void SetMax(T value) => Max = value;
}
