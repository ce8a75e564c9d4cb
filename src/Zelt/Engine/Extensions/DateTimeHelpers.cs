using SceneEngine;
using ZeltFramework.Core;

namespace Helpers;

[Documentation("Time", "Helpers", "Tells how long ago an interval of real time was over")]
public static class DateTimeHelpers
{
    /// <summary>How many seconds ago the interval that began at this time (UTC) ended; negative while it lasts.</summary>
    public static float TimeLeft(this DateTime dateTime, float intervalInSeconds) =>
        (float)(GameEngine.Current.Platform.WallClock.GetUtcNow().UtcDateTime - dateTime).TotalSeconds - intervalInSeconds;
}
