using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Where no separate view is to come, it begins as soon as the entity has started, and again when the view is announced.</remarks>
[Documentation("Zelt", "A system that works with its entity's view")]
public abstract class BaseViewSystem : BaseSystem, IAfterEntityInit, IInitAfterView
{
    /// <summary>The view is there.</summary>
    protected bool isReady;

    public virtual void InitAfterView()
    {
        isReady = true;
        InitAfterViewLocal();
    }

    public virtual void Reset()
    {
        isReady = false;
        ResetLocal();
    }

    public virtual void AfterEntityInit()
    {
        if (!isReady && ViewReadyTagComponent.IsViewThere(Owner))
            InitAfterView();
    }

    protected abstract void InitAfterViewLocal();

    protected abstract void ResetLocal();
}
