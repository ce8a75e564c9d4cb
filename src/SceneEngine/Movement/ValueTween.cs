namespace SceneEngine;

/// <summary>Takes one value to another.</summary>
/// <param name="mix">Gives the value after that part of the way, which may be below 0 or beyond 1.</param>
internal sealed class ValueTween<T> : Tween where T : struct
{
    private readonly Func<T> _get;
    private readonly Action<T> _set;
    private readonly Func<T, T, float, T> _mix;
    private readonly T _to;
    private readonly float _seconds;
    private T? _from;

    public ValueTween(SceneObject target, Func<T> get, Action<T> set, Func<T, T, float, T> mix, T to, float seconds, T? from) : base(target)
    {
        (_get, _set, _mix, _to, _seconds, _from) = (get, set, mix, to, seconds, from);
        if (from is { } start) set(start);
    }

    private protected override double Length => _seconds;

    private protected override void Play(double time, int added)
    {
        _from ??= _get();
        _set(_mix(_from.Value, _to, WayAt(time) + added));
    }

    private protected override void Reset(int added) => Play(0, added);
}
