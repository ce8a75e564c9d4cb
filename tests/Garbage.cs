namespace Tests;

/// <summary>Counts what code leaves to the garbage collector.</summary>
internal static class Garbage
{
    /// <summary>
    /// The fewest bytes that one of some rounds makes: in the first ones lists grow, and on a busy machine the runtime itself
    /// makes some beside any of them.
    /// </summary>
    public static long Of(Action round)
    {
        var least = long.MaxValue;
        for (var i = 0; i < 20 && least > 0; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            round();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
