using ZeltFramework.Core;

namespace Components;

[Documentation("VisualQueue", "Zelt", "Visual",
    "The queue in which a visual action can wait for those before it, as the end of a battle waits for flying rewards")]
public sealed class VisualQueueGlobalHolderComponent : BaseComponent, IWorldSingleComponent
{
    [NonSerialized] public ZeltList<VisualQueueLockComponent> CurrentLockQueue = [];

    /// <summary>Completes when the queue is empty.</summary>
    public ZeltJobRun<WaitForVisualQueueComplete> WaitQueueComplete() =>
        new WaitForVisualQueueComplete { VisualQueueGlobalHolderComponent = this }.RunJob(Owner.World);
}

public struct WaitForVisualQueueComplete : IZeltJob
{
    public VisualQueueGlobalHolderComponent VisualQueueGlobalHolderComponent;

    public readonly void Run()
    {
    }

    public readonly bool IsComplete() => VisualQueueGlobalHolderComponent.CurrentLockQueue.Count == 0;
}
