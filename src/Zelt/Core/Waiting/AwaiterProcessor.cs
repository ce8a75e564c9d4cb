namespace ZeltFramework.Core;

/// <summary>Regularly checks the awaiters that were created on one thread. Has to be updated on that thread.</summary>
public sealed class AwaiterProcessor(int threadId)
{
    private readonly ZeltList<IAwaiter> awaiters = [];
    private readonly Queue<IAwaiter> removeQueue = new();

    public int ThreadId { get; } = threadId;

    /// <summary>Awaiters that are created by continuing code are checked in the same loop.</summary>
    public void Update()
    {
        for (var i = 0; i < awaiters.Count; i++)
            if (awaiters[i].TryFinalize())
                removeQueue.Enqueue(awaiters[i]);

        while (removeQueue.TryDequeue(out var done))
            awaiters.RemoveSwap(done);
    }

    internal void AddAwaiter(IAwaiter awaiter) => awaiters.Add(awaiter);
}
