namespace SceneEngine;

/// <summary>
/// Changes something of a scene object bit by bit. It starts by itself in the frame in which it is made, unless it becomes
/// part of a <see cref="TweenSequence"/>, and ends together with its object or, on a <see cref="ReusableObject"/>, with that one's
/// user. On one that is only switched off it goes on. How it runs is set right after making it.
/// </summary>
public abstract class Tween
{
    // Sums of sixtieths never meet a whole second exactly.
    private protected const double Grace = Clock.FrameLength / 4;

    private readonly int life;
    private Ease ease = Ease.OutQuad;
    private Curve? curve;
    private double delay;
    private int loops = 1;
    private LoopType loopType;
    private Action? completed;
    private TaskCompletionSource? ended;

    private double time;
    private int loop;
    private bool isUnderWay, isOver, isKilled;

    private protected Tween(SceneObject target)
    {
        Target = target;
        life = target.Life;
        target.Engine.Tweens.Add(this);
    }

    public SceneObject Target { get; }

    /// <summary>False once it reached its end or was killed.</summary>
    public bool IsPlaying => !isOver && !isKilled;

    /// <summary>Done when the tween reached its end or was killed.</summary>
    public Task Ended
    {
        get
        {
            ended ??= new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            if (!IsPlaying) ended.TrySetResult();
            return ended.Task;
        }
    }

    /// <summary>Unless told otherwise a tween slows down to its end, and a sequence keeps its pace.</summary>
    public Tween Eased(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <param name="curve">From time 0 to 1 the part of the way that is done.</param>
    public Tween Eased(Curve curve)
    {
        this.curve = curve;
        return this;
    }

    public Tween Delayed(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <param name="loops">How often it runs in all; below zero for ever.</param>
    public Tween Looped(int loops, LoopType type = LoopType.Restart)
    {
        this.loops = loops == 0 ? 1 : loops;
        loopType = type;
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
        completed += call;
        return this;
    }

    /// <summary>Stops it where it is.</summary>
    public virtual void Kill()
    {
        isKilled = true;
        ended?.TrySetResult();
    }

    /// <summary>Brings it to its end at once; one that runs for ever ends with this round.</summary>
    public void Complete()
    {
        if (!IsPlaying) return;
        if (loops < 0) loops = loop + 1;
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
    internal double Duration => loops < 0 ? double.PositiveInfinity : delay + Length * loops;

    internal bool IsOver => isOver;

    /// <summary>Nobody is there any more for whom it runs.</summary>
    internal bool IsOrphaned => !Target.Exists || Target.Life != life;

    private protected bool CanGoOn => !isKilled && !IsOrphaned && !Target.IsLeaving && Sequence is not { CanGoOn: false };

    internal virtual void KillAllOf(SceneObject target)
    {
        if (Target == target) Kill();
    }

    internal void Advance(double seconds)
    {
        time += seconds;
        Goto(time, 0);
    }

    /// <summary>Puts everything where it is after so many seconds, and calls who wants to hear of the end.</summary>
    /// <param name="added">How many times the sequence has added up the whole movement.</param>
    internal void Goto(double time, int added)
    {
        if (!CanGoOn) return;
        time -= delay;
        if (time < -Grace)
        {
            Rewind(added);
            return;
        }
        isUnderWay = true;

        double length = Length;
        bool wasOver = this.isOver, isOver = length <= 0 || loops > 0 && time >= length * loops - Grace;
        this.isOver = isOver;
        int loop = isOver ? Math.Max(loops, 1) - 1 : (int)((time + Grace) / length);
        try
        {
            for (; this.loop < loop && CanGoOn; this.loop++)
            {
                PlayLoop(this.loop, length, added);
                if (!IsWayBack(this.loop + 1)) Reset(AddedUp(this.loop + 1, added));
            }
            this.loop = loop;
            if (CanGoOn) PlayLoop(loop, isOver ? length : loop > 0 ? time - length * loop : time, added);
        }
        catch (Exception e)
        {
            Target.Engine.Log.Error($"tween of {Target}", e);
            Kill();
        }
        // Not asked of the field: a call on the way may have completed the tween.
        if (!isOver || wasOver) return;
        foreach (var call in Delegate.EnumerateInvocationList(completed))
        {
            if (!CanGoOn) break;
            try { call(); }
            catch (Exception e) { Target.Engine.Log.Error($"end of a tween of {Target}", e); }
        }
        ended?.TrySetResult();
    }

    /// <summary>Puts everything back to the start, if it ever left it.</summary>
    internal void Rewind(int added)
    {
        if (!isUnderWay || !CanGoOn) return;
        isUnderWay = isOver = false;
        loop = 0;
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
        return curve?.At(part) ?? ease.At(part);
    }

    private void PlayLoop(int loop, double time, int added)
    {
        double length = Length;
        time = Math.Clamp(time, 0, length);
        Play(IsWayBack(loop) ? length - time : time, AddedUp(loop, added));
    }

    private bool IsWayBack(int loop) => loopType == LoopType.Yoyo && loop % 2 == 1;

    private int AddedUp(int loop, int added) => loopType == LoopType.Incremental ? added * loops + loop : added;
}
