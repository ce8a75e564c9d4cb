using System.Numerics;

namespace SceneEngine;

/// <summary>Shows a skeleton and moves it: on each track one animation, those of higher tracks over those of lower ones.</summary>
/// <remarks>
/// An animation that has ended keeps its track, but of the parts only those that have a key at its very end: the others
/// are back with the tracks below. Where the parts stand is worked out when the skeleton is painted. Once it is hidden,
/// it forgets all animations: whoever shows it next finds it at rest.
/// </remarks>
public sealed class SkeletonRenderer : Renderer, IChecked
{
    [Lasting] private readonly List<SkeletonTrack> tracks = [];
    private Skeleton? skeleton;
    private SkeletonPoses? poses;

    /// <summary>Comes with the event's name each time that an animation passes it.</summary>
    public event Action<string>? Passed;

    public Skeleton? Skeleton
    {
        get => skeleton;
        set
        {
            if (skeleton == value) return;
            skeleton = value;
            poses = value is null ? null : new SkeletonPoses(value);
            ClearAll();
            Rest();
        }
    }

    /// <summary>Other pictures for some of the parts; null shows the figure as it was drawn.</summary>
    public SkeletonSkin? Skin { get; set; }

    /// <summary>How fast all animations go; 1 is their own pace.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>What it does over and over on the lowest track whenever it is shown with nothing there.</summary>
    public SkeletonAnimation? Idle { get; set; }

    string? IChecked.Mistake => Idle is null || Idle.Skeleton == skeleton ? null : $"{Idle} is no movement of {skeleton?.Name ?? "nothing"}";

    public override Bounds Bounds =>
        skeleton is null ? base.Bounds : BoundsOf(skeleton.Figure.Corner, skeleton.Figure.Corner + skeleton.Figure.Size);

    /// <summary>Begins the animation anew, in place of whatever is on the track.</summary>
    public void Play(int track, SkeletonAnimation animation, bool loop)
    {
        if (animation.Skeleton != skeleton) throw new ArgumentException($"{animation} is no movement of {skeleton?.Name ?? "nothing"}, which {this} shows.");
        while (tracks.Count <= track) tracks.Add(new SkeletonTrack());
        tracks[track].Play(animation, loop);
    }

    /// <summary>All animations go on as if so many seconds had passed. Nobody hears of the events on the way.</summary>
    public void SkipAhead(float seconds)
    {
        foreach (var track in tracks)
        {
            track.Advance(seconds);
            while (track.NextEvent() != null) { }
        }
    }

    /// <summary>What is on the track, even when it has ended; null when it was cleared.</summary>
    public SkeletonAnimation? Playing(int track) =>
        track < tracks.Count && !tracks[track].IsLeaving ? tracks[track].Animation : null;

    /// <summary>Ends what is on the track; within a moment the parts are back with the tracks below.</summary>
    public void Clear(int track)
    {
        if (track < tracks.Count) tracks[track].Leave();
    }

    public void ClearAll()
    {
        foreach (var track in tracks) track.Leave();
    }

    /// <summary>Puts every part back to where it was drawn, at once, unless an animation still moves it.</summary>
    public void Rest()
    {
        foreach (var track in tracks)
            if (track.IsLeaving) track.Stop();
    }

    protected internal override void OnEnable()
    {
        if (Idle != null && Playing(0) is null) Play(0, Idle, loop: true);
    }

    protected internal override void OnDisable()
    {
        foreach (var track in tracks) track.Stop();
    }

    internal override void Move()
    {
        float delta = Engine.Clock.Delta * Speed;
        // By index: a listener may use a new track.
        for (int i = 0; i < tracks.Count; i++)
        {
            var track = tracks[i];
            track.Advance(delta);
            int change = track.Change;
            while (track.Change == change && track.NextEvent() is { } name) Tell(name, track);
        }
    }

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (skeleton is null || Colour.A == 0) return;
        poses!.Paint(painter, tracks, Skin, skeleton.Figure.ToUnits * Host.Shown * toDesign, Colour, Flash);
    }

    /// <summary>Stops as soon as a listener takes the skeleton away or changes the track: who comes later must not hear of what is no more.</summary>
    private void Tell(string name, SkeletonTrack track)
    {
        int change = track.Change;
        foreach (var listener in Delegate.EnumerateInvocationList(Passed))
        {
            if (track.Change != change || !IsRunning || Host.IsLeaving) return;
            try { listener(name); }
            catch (Exception e) { Engine.Log.Error($"event \"{name}\" of {this}", e); }
        }
    }
}
