namespace Game.Tests.Core;

/// <summary>A wall clock that always shows <see cref="Now"/>, which the test sets.</summary>
public sealed class HandClock : TimeProvider
{
    public DateTimeOffset Now;

    public override DateTimeOffset GetUtcNow() => Now;
}
