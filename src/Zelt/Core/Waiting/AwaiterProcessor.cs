namespace ZeltFramework.Core;

/// <summary>Polls the awaiters of one thread, on that thread.</summary>
public sealed class AwaiterProcessor(int threadId)
{
    private readonly ZeltList<IAwaiter> awaiters = [];
    private readonly Queue<IAwaiter> removeQueue = new();

    public int ThreadId { get; } = threadId;

    /// <summary>Awaiters made by those who resume here are polled in the same walk.</summary>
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
