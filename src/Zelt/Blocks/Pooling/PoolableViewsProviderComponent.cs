using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Provider", "Poolable",
    "The pooled views in the entity's scene object, and others that are returned to their pools when the entity ends")]
public sealed class PoolableViewsProviderComponent : BaseComponent, IHaveActor, IInitAfterView, IDisposable
{
    [NonSerialized] public IPoolableView[] Views = [];

    /// <summary>
    /// Views that are returned to their pools when the entity ends. Code that adds a view here must not return it itself.
    /// </summary>
    [NonSerialized] public ZeltList<IPoolableView> RunTimeViews = new();

    public Actor? Actor { get; set; }

    public override void AfterInit()
    {
        if (Owner.ContainsMask<ViewReadyTagComponent>())
            InitAfterView();
    }

    public void InitAfterView() => Actor!.TryGetComponents(out Views);

    public void Reset() => Views = [];

    public void Dispose()
    {
        Views = [];
        if (EntityManager.GetSingleComponent<OnApplicationQuitTagComponent>() is null)
        {
            foreach (var view in RunTimeViews)
                Owner.World.GetSingleSystem<PoolingSystem>()!.ReleaseView(view);
        }

        RunTimeViews.Clear();
    }
}
