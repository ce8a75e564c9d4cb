using System.Runtime.CompilerServices;

namespace ZeltFramework.Core;

/// <summary>Knows the awaiter processor of every thread that has one. The main thread gets its own at the game's start.</summary>
public static class AwaitersService
{
    // Not by the threads' numbers: a new thread may get that of one that ended.
    [ThreadStatic] private static AwaiterProcessor? processor;

    /// <summary>The calling thread's processor, made at its first call. The thread must poll it.</summary>
    public static AwaiterProcessor RegisterThreadHandler() => processor ??= new AwaiterProcessor(Environment.CurrentManagedThreadId);

    /// <summary>Brings whoever awaits it back to the calling thread, wherever the task ends.</summary>
    public static async Awaiter Execute(Task task) => await task;

    /// <inheritdoc cref="Execute(Task)"/>
    public static async Awaiter<T> Execute<T>(Task<T> task) => await task;

    /// <inheritdoc cref="Execute(Task)"/>
    /// <param name="yield">What <see cref="Task.Yield"/> gives.</param>
    public static async Awaiter Execute(YieldAwaitable yield) => await yield;

    internal static void RegisterAwaiter(IAwaiter awaiter)
    {
        if (processor is null)
            throw new InvalidOperationException("we dont have awaiter processor for this thread" + Environment.CurrentManagedThreadId);

        processor.AddAwaiter(awaiter);
    }
}
