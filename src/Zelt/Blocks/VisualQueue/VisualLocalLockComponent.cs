using ZeltFramework.Core;

namespace Components;

/// <remarks>Independent of the queue of <see cref="VisualQueueLockComponent"/>.</remarks>
[Documentation("VisualQueue", "Visual", "Counts the visual actions that block this entity only; no system waits for them")]
public sealed class VisualLocalLockComponent : BaseComponent
{
    [NonSerialized] public int LockCount;

    public void AddLock() => LockCount++;

    public void Remove()
    {
        if (--LockCount <= 0)
            Owner.RemoveComponent(this);
    }
}
