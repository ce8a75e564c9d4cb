namespace Tests;

/// <summary>Measures how much memory code allocates.</summary>
internal static class Garbage
{
    /// <summary>
    /// Calls the action up to 20 times and returns the fewest bytes that one call allocated: in the first calls lists grow, and on
    /// a busy machine the runtime itself may allocate during any of them.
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
