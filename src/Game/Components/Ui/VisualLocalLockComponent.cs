using ZeltFramework.Core;

namespace Components;

/// <summary>Counts those who hold something of this entity alone. It has no part in the line of <see cref="VisualQueueLockComponent"/>.</summary>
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
