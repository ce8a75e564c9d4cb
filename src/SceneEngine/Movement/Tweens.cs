namespace SceneEngine;

/// <summary>All tweens that run.</summary>
internal sealed class Tweens(Clock clock)
{
    private readonly List<Tween> _all = [];

    public void Add(Tween tween) => _all.Add(tween);

    public void KillAllOf(SceneObject target)
    {
        foreach (var tween in _all) tween.KillAllOf(target);
    }

    /// <param name="late">Those of the late phase or the others.</param>
    public void Run(bool late)
    {
        // What starts meanwhile moves from the next frame on.
        int count = _all.Count;
        for (int i = 0; i < count; i++)
        {
            var tween = _all[i];
            if (tween.IsLate != late || !tween.IsPlaying || tween.Sequence != null) continue;
            float seconds = tween.IsInRealTime ? Clock.FrameLength : clock.Delta;
            if (!tween.Target.Exists) tween.Kill();
            else if (seconds > 0) tween.Advance(seconds);
        }
        if (late) _all.RemoveAll(static tween => !tween.IsPlaying || tween.Sequence != null);
    }
}
