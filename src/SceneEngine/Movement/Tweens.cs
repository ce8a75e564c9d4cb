namespace SceneEngine;

/// <summary>All tweens that run.</summary>
internal sealed class Tweens(Clock clock)
{
    private readonly List<Tween> all = [];

    public void Add(Tween tween) => all.Add(tween);

    public void KillAllOf(SceneObject target)
    {
        foreach (var tween in all)
            tween.KillAllOf(target);
    }

    /// <param name="late">Whether to run the tweens of the late phase or the others.</param>
    public void Run(bool late)
    {
        // Tweens that are created meanwhile start with the next frame.
        var count = all.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = all[i];
            if (tween.IsLate != late || !tween.IsPlaying || tween.Sequence is not null)
                continue;

            var seconds = tween.IsInRealTime ? Clock.FrameLength : clock.Delta;
            if (tween.IsOrphaned)
                tween.Kill();
            else if (seconds > 0)
                tween.Advance(seconds);
        }

        if (late)
            all.RemoveAll(static tween => !tween.IsPlaying || tween.Sequence is not null);
    }
}
