namespace Game.Tests.Core;

/// <summary>A clock on the wall that stands still until somebody turns it.</summary>
public sealed class HandClock : TimeProvider
{
    public DateTimeOffset Now;

    public override DateTimeOffset GetUtcNow() => Now;
}
