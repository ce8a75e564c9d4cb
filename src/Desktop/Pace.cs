using SceneEngine;

namespace Desktop;

/// <summary>Tells how many game frames have to run to keep up with real time.</summary>
internal sealed class Pace
{
    /// <summary>
    /// Frames beyond these are dropped: after a hitch the game goes on from where it stood instead of rushing to catch up.
    /// </summary>
    private const int MostAtOnce = 5;

    private double? last;
    private double owed;

    /// <param name="now">Seconds on a clock that never goes back.</param>
    public int FramesDue(double now)
    {
        var passed = this.last is { } last ? (now - last) / Clock.FrameLength : 1;
        this.last = now;
        // A screen that shows about sixty pictures a second gets one game frame for each: exact counting would now and then
        // show one frame twice and skip the next.
        if (passed is > 0.9 and < 1.1)
            passed = 1;
        owed += passed;
        var due = (int)owed;
        owed -= due;
        return Math.Min(due, MostAtOnce);
    }
}
