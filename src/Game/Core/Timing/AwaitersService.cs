using System.Collections.Concurrent;

namespace ZeltFramework.Core;

/// <summary>Knows the awaiter processor of every thread that has one. The main thread gets its own at the game's start.</summary>
public static class AwaitersService
{
    private static readonly ConcurrentDictionary<int, AwaiterProcessor> jobs = new();

    /// <summary>The calling thread's processor, made at its first call. The thread must poll it.</summary>
    public static AwaiterProcessor RegisterThreadHandler() =>
        jobs.GetOrAdd(Environment.CurrentManagedThreadId, static thread => new AwaiterProcessor(thread));

    internal static void RegisterAwaiter(IAwaiter awaiter)
    {
        var thread = Environment.CurrentManagedThreadId;
        if (!jobs.TryGetValue(thread, out var processor))
            throw new InvalidOperationException("we dont have awaiter processor for this thread" + thread);

        processor.AddAwaiter(awaiter);
    }
}
