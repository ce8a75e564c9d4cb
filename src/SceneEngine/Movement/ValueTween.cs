namespace SceneEngine;

/// <summary>Changes one value into another.</summary>
internal sealed class ValueTween<T> : Tween where T : struct
{
    private readonly Func<T> get;
    private readonly Action<T> set;
    private readonly Func<T, T, float, T> mix;
    private readonly T to;
    private readonly float seconds;
    private T? from;

    /// <param name="mix">Gives the value after that part of the way; the part may be below 0 or above 1.</param>
    public ValueTween(SceneObject target, Func<T> get, Action<T> set, Func<T, T, float, T> mix, T to, float seconds, T? from) : base(target)
    {
        (this.get, this.set, this.mix, this.to, this.seconds, this.from) = (get, set, mix, to, seconds, from);
        if (from is { } start)
            set(start);
    }

    private protected override double Length => seconds;

    private protected override void Play(double time, int added)
    {
        from ??= get();
        set(mix(from.Value, to, WayAt(time) + added));
    }

    private protected override void Reset(int added) => Play(0, added);
}
