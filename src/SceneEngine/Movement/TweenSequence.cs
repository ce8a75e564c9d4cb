namespace SceneEngine;

/// <summary>
/// Runs tweens, pauses and calls one after another or side by side. It belongs to a scene object and ends with it; a part
/// whose own object is gone is left out. The clock and the phase are the sequence's; anything else is set on a part before
/// it is added.
/// </summary>
public sealed class TweenSequence : Tween
{
    private readonly List<(Tween Tween, double Start)> _parts = [];
    private double _length, _lastStart, _playhead;

    public TweenSequence(SceneObject target) : base(target) => Eased(Ease.Linear);

    /// <summary>Starts when all that was added before is over.</summary>
    public TweenSequence Append(Tween tween) => Add(tween, _length);

    /// <summary>Starts together with what was added last.</summary>
    public TweenSequence Join(Tween tween) => Add(tween, _lastStart);

    public TweenSequence Wait(float seconds) => Append(new Pause(Target, seconds));

    public TweenSequence Call(Action call) => Append(new Pause(Target, 0).OnComplete(call));

    public override void Kill()
    {
        base.Kill();
        foreach (var (tween, _) in _parts) tween.Kill();
    }

    private protected override double Length => _length;

    internal override void KillAllOf(SceneObject target)
    {
        base.KillAllOf(target);
        foreach (var (tween, _) in _parts) tween.KillAllOf(target);
    }

    private protected override void Play(double time, int added)
    {
        if (double.IsFinite(_length)) time = WayAt(time) * _length;
        bool isBack = time < _playhead;
        _playhead = time;
        if (isBack)
        {
            for (int i = _parts.Count - 1; i >= 0; i--)
                if (time < _parts[i].Start + _parts[i].Tween.Duration) _parts[i].Tween.Goto(time - _parts[i].Start, added);
        }
        else
        {
            for (int i = 0; i < _parts.Count; i++)
                if (time >= _parts[i].Start - Grace && !_parts[i].Tween.IsOver) _parts[i].Tween.Goto(time - _parts[i].Start, added);
        }
    }

    private protected override void Reset(int added)
    {
        _playhead = 0;
        for (int i = _parts.Count - 1; i >= 0; i--) _parts[i].Tween.Rewind(added);
    }

    private TweenSequence Add(Tween tween, double start)
    {
        if (tween.Sequence != null) throw new InvalidOperationException($"The tween of {tween.Target} is part of a sequence already.");
        tween.Sequence = this;
        _parts.Add((tween, start));
        _lastStart = start;
        _length = Math.Max(_length, start + tween.Duration);
        return this;
    }

    private sealed class Pause(SceneObject target, float seconds) : Tween(target)
    {
        private protected override double Length => seconds;
        private protected override void Play(double time, int added) { }
        private protected override void Reset(int added) { }
    }
}
