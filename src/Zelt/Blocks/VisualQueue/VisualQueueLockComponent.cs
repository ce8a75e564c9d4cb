using ZeltFramework.Core;

namespace Components;

/// <remarks>
/// The entity stands in line from the component's addition to its removal. Each holder adds one to the count, by waiting for its turn or
/// without waiting, and takes it back with <see cref="Remove"/>; the last one ends the place.
/// </remarks>
[Documentation("VisualQueue", "Visual",
    "The entity's place in the line of shows that must not overlap, such as rewards that fly and the end of a battle")]
public sealed class VisualQueueLockComponent : BaseComponent, IDisposable
{
    /// <summary>0 is the head of the line.</summary>
    [NonSerialized] public int QueueIndex;

    [NonSerialized] public int LockCount;

    /// <summary>Holds the place; completes when it heads the line.</summary>
    public ZeltJobRun<WaitForVisualQueue> GetWaitForQueue()
    {
        LockCount++;
        return new WaitForVisualQueue { visualQueueLockComponent = this }.RunJob();
    }

    /// <summary>Holds the place without waiting for its turn.</summary>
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
