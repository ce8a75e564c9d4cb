using SceneEngine;

namespace Desktop;

/// <summary>Tells how many game frames real time asks for.</summary>
internal sealed class Pace
{
    /// <summary>More are dropped: after a hitch the game goes on from where it stood instead of rushing to catch up.</summary>
    private const int MostAtOnce = 5;

    private double? _last;
    private double _owed;

    /// <param name="now">Seconds on a clock that never goes back.</param>
    public int FramesDue(double now)
    {
        double passed = _last is { } last ? (now - last) / Clock.FrameLength : 1;
        _last = now;
        // A screen that shows about sixty pictures a second gets one game frame for each: counted exactly,
        // it would now and then show one twice and skip the next.
        if (passed is > 0.9 and < 1.1) passed = 1;
        _owed += passed;
        int due = (int)_owed;
        _owed -= due;
        return Math.Min(due, MostAtOnce);
    }
}
