namespace SceneEngine;

/// <summary>Plays one animation at a time.</summary>
internal sealed class SkeletonTrack
{
    /// <summary>Seconds in which a cleared animation fades out, so that its parts don't jump.</summary>
    private const float Leaving = 0.1f;

    private float time, weight;
    private bool loops, isFirstRound;
    private int nextEvent;

    public SkeletonAnimation? Animation { get; private set; }

    public bool IsLeaving { get; private set; }

    /// <summary>
    /// Changes with each call of <see cref="Play"/> or <see cref="Leave"/>, so that the renderer notices when a listener changed the track.
    /// </summary>
    public int Change { get; private set; }

    /// <summary>What the animation has already broken the figure into.</summary>
    public Breakage? Broken => time >= Breakage.Begin ? Animation?.Breakage : null;

    /// <summary>Seconds since the animation began.</summary>
    public float Time => time;

    public void Play(SkeletonAnimation animation, bool loops)
    {
        (Animation, this.loops, IsLeaving) = (animation, loops, false);
        (time, weight, isFirstRound, nextEvent) = (0, 1, true, 0);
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
        if (!IsLeaving)
            time += delta;
        else if ((weight -= delta / Leaving) <= 0)
            Stop();
    }

    /// <summary>
    /// The next event that the animation has reached, each one once per round; null when there is none left for now. Also begins the next
    /// round of a loop, so call it after each <see cref="Advance"/> until it returns null.
    /// </summary>
    public string? NextEvent()
    {
        if (Animation is not { } animation || IsLeaving)
            return null;

        while (true)
        {
            if (nextEvent < animation.Events!.Length && animation.Events[nextEvent].Time <= time)
                return animation.Events[nextEvent++].Name;

            if (time < animation.Length)
                return null;

            if (!loops)
            {
                time = animation.Length;
                return null;
            }

            (time, isFirstRound, nextEvent) = (time - animation.Length, false, 0);
        }
    }

    public void Apply(PartPose[] poses)
    {
        if (Animation is not { } animation)
            return;

        var now = new TrackTime(time, animation.Length, loops, isFirstRound, weight);
        foreach (var movement in animation.Movements)
            movement.Apply(ref poses[movement.Part], now);
    }
}
