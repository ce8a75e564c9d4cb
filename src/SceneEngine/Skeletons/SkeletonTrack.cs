namespace SceneEngine;

/// <summary>Plays one animation at a time.</summary>
internal sealed class SkeletonTrack
{
    /// <summary>Seconds in which a cleared animation leaves: a jump of one frame would be seen.</summary>
    private const float Leaving = 0.1f;

    private float _time, _weight;
    private bool _loops, _isFirstRound;
    private int _nextEvent;

    public SkeletonAnimation? Animation { get; private set; }

    public bool IsLeaving { get; private set; }

    /// <summary>Another number after each call from outside, so that whoever works with the track notices it.</summary>
    public int Change { get; private set; }

    public void Play(SkeletonAnimation animation, bool loops)
    {
        (Animation, _loops, IsLeaving) = (animation, loops, false);
        (_time, _weight, _isFirstRound, _nextEvent) = (0, 1, true, 0);
        Change++;
    }

    public void Leave()
    {
        IsLeaving = true;
        Change++;
    }

    public void Stop() => Animation = null;

    public void Advance(float delta)
    {
        if (!IsLeaving) _time += delta;
        else if ((_weight -= delta / Leaving) <= 0) Stop();
    }

    /// <summary>The next event that time has reached, each once a round; null when there is none left for now.</summary>
    public string? NextEvent()
    {
        if (Animation is not { } animation || IsLeaving) return null;
        while (true)
        {
            if (_nextEvent < animation.Events!.Length && animation.Events[_nextEvent].Time <= _time) return animation.Events[_nextEvent++].Name;
            if (_time < animation.Length) return null;
            if (!_loops)
            {
                _time = animation.Length;
                return null;
            }
            (_time, _isFirstRound, _nextEvent) = (_time - animation.Length, false, 0);
        }
    }

    public void Apply(PartPose[] poses)
    {
        if (Animation is not { } animation) return;
        var now = new TrackTime(_time, animation.Length, _loops, _isFirstRound, _weight);
        foreach (var movement in animation.Movements) movement.Apply(ref poses[movement.Part], now);
    }
}
