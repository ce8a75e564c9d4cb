namespace ZeltFramework.Core;

/// <summary>Complete after so many seconds of the player's life, however fast the game runs and whether or not it is paused.</summary>
public sealed class WaitForSeconds(float second, TimeProvider? clock = null) : WaitUntil(HavePassed(second, clock ?? TimeProvider.System))
{
    private static Func<bool> HavePassed(float second, TimeProvider clock)
    {
        var start = clock.GetUtcNow();
        return () => (clock.GetUtcNow() - start).TotalSeconds >= second;
    }
}
