using ZeltFramework.Core;

namespace Components;

/// <remarks>
/// The entity is in the queue from the addition of this component to its removal. Each user adds 1 to LockCount, either by waiting for the
/// entity's turn or without waiting, and subtracts it with <see cref="Remove"/>. When the count is back at 0, the component is removed.
/// </remarks>
[Documentation("VisualQueue", "Visual",
    "The entity's place in the queue in which a visual action can wait for those before it, as the end of a battle for flying rewards")]
public sealed class VisualQueueLockComponent : BaseComponent, IDisposable
{
    /// <summary>The place in the queue; 0 is the first.</summary>
    [NonSerialized] public int QueueIndex;

    [NonSerialized] public int LockCount;

    /// <summary>Keeps the place in the queue; completes when it is the first.</summary>
    public ZeltJobRun<WaitForVisualQueue> GetWaitForQueue()
    {
        LockCount++;
        return new WaitForVisualQueue { visualQueueLockComponent = this }.RunJob();
    }

    /// <summary>Keeps the place in the queue without waiting for its turn.</summary>
    public void AddToWaitQueue() => LockCount++;

    public void Remove()
    {
        if (--LockCount <= 0)
            Owner.RemoveComponent(this);
    }

    public override void AfterInit() => this.AddComponentReactGlobal();

    public void Dispose()
    {
        this.RemoveComponentReactGlobal();
        LockCount = 0;
    }
}

public struct WaitForVisualQueue : IZeltJob
{
    public VisualQueueLockComponent visualQueueLockComponent;

    public readonly void Run()
    {
    }

    public readonly bool IsComplete() => visualQueueLockComponent.QueueIndex == 0;
}
