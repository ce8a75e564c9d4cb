namespace SceneEngine;

/// <summary>
/// Changes something of a scene object bit by bit. It starts by itself in the frame in which it is made, unless it becomes
/// part of a <see cref="TweenSequence"/>, and ends together with its object. On one that is switched off, as in a pool, it goes
/// on. How it runs is set right after making it.
/// </summary>
public abstract class Tween
{
    // Sums of sixtieths never meet a whole second exactly.
    private protected const double Grace = Clock.FrameLength / 4;

    private Ease _ease = Ease.OutQuad;
    private Curve? _curve;
    private double _delay;
    private int _loops = 1;
    private LoopType _loopType;
    private Action? _completed;
    private TaskCompletionSource? _ended;

    private double _time;
    private int _loop;
    private bool _isUnderWay, _isOver, _isKilled;

    private protected Tween(SceneObject target)
    {
        Target = target;
        target.Engine.Tweens.Add(this);
    }

    public SceneObject Target { get; }

    /// <summary>False once it reached its end or was killed.</summary>
    public bool IsPlaying => !_isOver && !_isKilled;

    /// <summary>Done when the tween reached its end or was killed.</summary>
    public Task Ended
    {
        get
        {
            _ended ??= new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            if (!IsPlaying) _ended.TrySetResult();
            return _ended.Task;
        }
    }

    /// <summary>Unless told otherwise a tween slows down to its end, and a sequence keeps its pace.</summary>
    public Tween Eased(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <param name="curve">From time 0 to 1 the part of the way that is done.</param>
    public Tween Eased(Curve curve)
    {
        _curve = curve;
        return this;
    }

    public Tween Delayed(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <param name="loops">How often it runs in all; below zero for ever.</param>
    public Tween Looped(int loops, LoopType type = LoopType.Restart)
    {
        _loops = loops == 0 ? 1 : loops;
        _loopType = type;
        return this;
    }

    /// <summary>Runs on while the game's time stands still.</summary>
    public Tween InRealTime()
    {
        IsInRealTime = true;
        return this;
    }

    /// <summary>Moves after the scripts' late update.</summary>
    public Tween InLatePhase()
    {
        IsLate = true;
        return this;
    }

    /// <summary>Called when the tween reaches its end, and not when it is killed.</summary>
    public Tween OnComplete(Action call)
    {
        _completed += call;
        return this;
    }

    /// <summary>Stops it where it is.</summary>
    public virtual void Kill()
    {
        _isKilled = true;
        _ended?.TrySetResult();
    }

    /// <summary>Brings it to its end at once; one that runs for ever ends with this round.</summary>
    public void Complete()
    {
        if (!IsPlaying) return;
        if (_loops < 0) _loops = _loop + 1;
        if (double.IsFinite(Duration)) Goto(Duration, 0);
        else Kill();
    }

    internal bool IsInRealTime { get; private set; }
    internal bool IsLate { get; private set; }

    /// <summary>The sequence that moves this tween.</summary>
    internal TweenSequence? Sequence { get; set; }

    /// <summary>Seconds of one round.</summary>
    private protected abstract double Length { get; }

    /// <summary>Seconds in all.</summary>
    internal double Duration => _loops < 0 ? double.PositiveInfinity : _delay + Length * _loops;

    internal bool IsOver => _isOver;

    private protected bool CanGoOn => !_isKilled && Target.Exists && !Target.IsLeaving && Sequence is not { CanGoOn: false };

    internal virtual void KillAllOf(SceneObject target)
    {
        if (Target == target) Kill();
    }

    internal void Advance(double seconds)
    {
        _time += seconds;
        Goto(_time, 0);
    }

    /// <summary>Puts everything where it is after so many seconds, and calls who wants to hear of the end.</summary>
    /// <param name="added">How many times the sequence has added up the whole movement.</param>
    internal void Goto(double time, int added)
    {
        if (!CanGoOn) return;
        time -= _delay;
        if (time < -Grace)
        {
            Rewind(added);
            return;
        }
        _isUnderWay = true;

        double length = Length;
        bool wasOver = _isOver, isOver = length <= 0 || _loops > 0 && time >= length * _loops - Grace;
        _isOver = isOver;
        int loop = isOver ? Math.Max(_loops, 1) - 1 : (int)((time + Grace) / length);
        try
        {
            for (; _loop < loop && CanGoOn; _loop++)
            {
                PlayLoop(_loop, length, added);
                if (!IsWayBack(_loop + 1)) Reset(AddedUp(_loop + 1, added));
            }
            _loop = loop;
            if (CanGoOn) PlayLoop(loop, isOver ? length : loop > 0 ? time - length * loop : time, added);
        }
        catch (Exception e)
        {
            Target.Engine.Log.Error($"tween of {Target}", e);
            Kill();
        }
        // Not asked of the field: a call on the way may have completed the tween.
        if (!isOver || wasOver) return;
        foreach (var call in Delegate.EnumerateInvocationList(_completed))
        {
            if (!CanGoOn) break;
            try { call(); }
            catch (Exception e) { Target.Engine.Log.Error($"end of a tween of {Target}", e); }
        }
        _ended?.TrySetResult();
    }

    /// <summary>Puts everything back to the start, if it ever left it.</summary>
    internal void Rewind(int added)
    {
        if (!_isUnderWay || !CanGoOn) return;
        _isUnderWay = _isOver = false;
        _loop = 0;
        Reset(added);
    }

    /// <param name="time">Seconds since the start of this round; falls on the way back.</param>
    /// <param name="added">How many times the whole movement has been added up.</param>
    private protected abstract void Play(double time, int added);

    /// <summary>Back to the start of a round.</summary>
    private protected abstract void Reset(int added);

    /// <summary>The part of the way that is done so long after the start of a round.</summary>
    private protected float WayAt(double time)
    {
        float part = Length > 0 ? (float)(time / Length) : 1;
        return _curve?.At(part) ?? _ease.At(part);
    }

    private void PlayLoop(int loop, double time, int added)
    {
        double length = Length;
        time = Math.Clamp(time, 0, length);
        Play(IsWayBack(loop) ? length - time : time, AddedUp(loop, added));
    }

    private bool IsWayBack(int loop) => _loopType == LoopType.Yoyo && loop % 2 == 1;

    private int AddedUp(int loop, int added) => _loopType == LoopType.Incremental ? added * _loops + loop : added;
}
