namespace ZeltFramework.Core;

/// <summary>Completes after that many seconds of real time, whatever the game's speed and even while it is paused.</summary>
public sealed class WaitForSeconds(float second, TimeProvider? clock = null) : WaitUntil(HavePassed(second, clock ?? TimeProvider.System))
{
    private static Func<bool> HavePassed(float second, TimeProvider clock)
    {
        var start = clock.GetUtcNow();
        return () => (clock.GetUtcNow() - start).TotalSeconds >= second;
    }
}
