namespace ZeltFramework.Core.Helpers;

/// <summary>Limits every value that is set to the range from Min to Max. The first value is not limited.</summary>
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

    /// <summary>Applies to values that are set from now on.</summary>
    public void SetMax(T value) => Max = value;
}
