using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("VisualQueue", "Zelt", "Adds visual actions to the queue, removes them, and updates their places")]
[Feature("VisualQueue")]
public sealed class VisualQueueGlobalSystem : BaseSystem,
    IReactGlobalCommand<AddComponentReactGlobalCommand<VisualQueueLockComponent>>,
    IReactGlobalCommand<RemoveComponentReactGlobalCommand<VisualQueueLockComponent>>
{
    [Required] public VisualQueueGlobalHolderComponent VisualQueueGlobalHolderComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(AddComponentReactGlobalCommand<VisualQueueLockComponent> command) =>
        command.Value.QueueIndex = VisualQueueGlobalHolderComponent.CurrentLockQueue.Add(command.Value);

    public void CommandGlobalReact(RemoveComponentReactGlobalCommand<VisualQueueLockComponent> command)
    {
        var queue = VisualQueueGlobalHolderComponent.CurrentLockQueue;
        queue.Remove(command.Value);
        for (var i = 0; i < queue.Count; i++)
            queue[i].QueueIndex = i;
    }
}
