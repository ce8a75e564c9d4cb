using System.Runtime;
using System.Runtime.InteropServices;
using SceneEngine;

namespace Desktop;

/// <summary>
/// Logs which pictures took too long, and what took the time. Measures only the work of this thread, not that of other
/// programs or of a software renderer.
/// </summary>
internal sealed partial class Hitches(EngineLog log)
{
    private const double MostWork = 8, LongestCollection = 4; // milliseconds

    private Moment start = Moment.Now, painting;

    /// <summary>To be called when the game frames before the next picture are over and its painting begins.</summary>
    public void BeginPainting() => painting = Moment.Now;

    public void EndPicture(int frame)
    {
        var end = Moment.Now;
        var (all, paint) = (end - start, end - painting);
        if (all.Work + all.Waiting > MostWork || all.Collecting > LongestCollection)
            log.Info($"hitch at frame {frame}: {all.Work + all.Waiting:0} ms, with {all.Compiling:0} for compiling, {all.Collecting:0} for collecting, "
                + $"{paint.Work:0} for painting, {all.Waiting:0} for drawings that were not ready");
        start = end;
    }

    /// <summary>How many milliseconds each kind of work has taken from the start of the program until that moment.</summary>
    private readonly record struct Moment(double Work, double Waiting, double Compiling, double Collecting)
    {
        public static Moment Now => new(WorkOfThread(), Album.Waiting.TotalMilliseconds,
            JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds, GC.GetTotalPauseDuration().TotalMilliseconds);

        public static Moment operator -(Moment a, Moment b) =>
            new(a.Work - b.Work, a.Waiting - b.Waiting, a.Compiling - b.Compiling, a.Collecting - b.Collecting);
    }

    private static double WorkOfThread()
    {
        if (OperatingSystem.IsWindows())
            return Environment.CpuUsage.TotalTime.TotalMilliseconds; // that of all threads, which is close enough

        var threadClock = OperatingSystem.IsMacOS() ? 16 : 3;
        Span<long> time = [0, 0]; // seconds and nanoseconds
        _ = clock_gettime(threadClock, ref time[0]);
        return time[0] * 1e3 + time[1] / 1e6;
    }

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, ref long time);
}
