using System.Runtime.CompilerServices;

namespace ZeltFramework.Core;

/// <summary>Finds the awaiter processor of each thread. The main thread gets its own when the game starts.</summary>
public static class AwaitersService
{
    // Not stored by thread id: a new thread may get the id of one that has ended.
    [ThreadStatic] private static AwaiterProcessor? processor;

    /// <summary>The calling thread's processor, created with the first call. The thread has to update it.</summary>
    public static AwaiterProcessor RegisterThreadHandler() => processor ??= new AwaiterProcessor(Environment.CurrentManagedThreadId);

    /// <summary>Awaits the task and continues on the calling thread, whichever thread the task ends on.</summary>
    public static async Awaiter Execute(Task task) => await task;

    /// <inheritdoc cref="Execute(Task)"/>
    public static async Awaiter<T> Execute<T>(Task<T> task) => await task;

    /// <inheritdoc cref="Execute(Task)"/>
    /// <param name="yield">The result of <see cref="Task.Yield"/>.</param>
    public static async Awaiter Execute(YieldAwaitable yield) => await yield;

    internal static void RegisterAwaiter(IAwaiter awaiter)
    {
        if (processor is null)
            throw new InvalidOperationException("we dont have awaiter processor for this thread" + Environment.CurrentManagedThreadId);

        processor.AddAwaiter(awaiter);
    }
}
