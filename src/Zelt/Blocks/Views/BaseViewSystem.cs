using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// InitAfterViewLocal is called whenever a view was added or, if the entity has no separate view, when the
/// entity has started.
/// </remarks>
[Documentation("Zelt", "A system that works with its entity's view")]
public abstract class BaseViewSystem : BaseSystem, IAfterEntityInit, IInitAfterView
{
    /// <summary>Whether the view is there.</summary>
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
        if (!isReady && !ViewReadyTagComponent.IsAwaited(Owner))
            InitAfterView();
    }

    protected abstract void InitAfterViewLocal();

    protected abstract void ResetLocal();
}
