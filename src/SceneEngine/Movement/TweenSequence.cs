namespace SceneEngine;

/// <summary>
/// Runs tweens, pauses and calls one after another or side by side. It belongs to a scene object and ends with it; parts whose own
/// object is gone are skipped. <see cref="Tween.InRealTime"/> and <see cref="Tween.InLatePhase"/> only count on the sequence
/// itself and then apply to all parts; set other options on a part before adding it.
/// </summary>
public sealed class TweenSequence : Tween
{
    private readonly List<(Tween Tween, double Start)> parts = [];
    private double length, lastStart, playhead;

    public TweenSequence(SceneObject target) : base(target) => Eased(Ease.Linear);

    /// <summary>Adds a tween that starts when everything added before it is over.</summary>
    public TweenSequence Append(Tween tween) => Add(tween, length);

    /// <summary>Adds a tween that starts together with the one added last.</summary>
    public TweenSequence Join(Tween tween) => Add(tween, lastStart);

    public TweenSequence Wait(float seconds) => Append(new Pause(Target, seconds));

    public TweenSequence Call(Action call) => Append(new Pause(Target, 0).OnComplete(call));

    public override void Kill()
    {
        base.Kill();
        foreach (var (tween, _) in parts)
            tween.Kill();
    }

    private protected override double Length => length;

    internal override void KillAllOf(SceneObject target)
    {
        base.KillAllOf(target);
        foreach (var (tween, _) in parts)
            tween.KillAllOf(target);
    }

    private protected override void Play(double time, int added)
    {
        if (double.IsFinite(length))
            time = WayAt(time) * length;
        var isBack = time < playhead;
        playhead = time;
        if (isBack)
        {
            for (var i = parts.Count - 1; i >= 0; i--)
                if (time < parts[i].Start + parts[i].Tween.Duration)
                    parts[i].Tween.Goto(time - parts[i].Start, added);
        }
        else
        {
            for (var i = 0; i < parts.Count; i++)
                if (time >= parts[i].Start - Grace && !parts[i].Tween.IsOver)
                    parts[i].Tween.Goto(time - parts[i].Start, added);
        }
    }

    private protected override void Reset(int added)
    {
        playhead = 0;
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i].Tween.Rewind(added);
    }

    private TweenSequence Add(Tween tween, double start)
    {
        if (tween.Sequence is not null)
            throw new InvalidOperationException($"The tween of {tween.Target} is part of a sequence already.");

        tween.Sequence = this;
        parts.Add((tween, start));
        lastStart = start;
        length = Math.Max(length, start + tween.Duration);
        return this;
    }

    private sealed class Pause(SceneObject target, float seconds) : Tween(target)
    {
        private protected override double Length => seconds;
        private protected override void Play(double time, int added) { }
        private protected override void Reset(int added) { }
    }
}
