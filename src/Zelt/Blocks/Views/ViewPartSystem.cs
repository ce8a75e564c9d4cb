using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>A system that works with one part of its entity's view. As long as there is no such part, its commands do nothing.</summary>
public abstract class ViewPartSystem<T> : BaseSystem, IHaveActor, IInitAfterView where T : class
{
    /// <summary>The first one of the actor's object and below.</summary>
    protected T? part;

    public Actor? Actor { get; set; }

    public override void InitSystem() => part = Actor!.SceneObject.GetInTree<T>();

    public void InitAfterView() => InitSystem();

    public virtual void Reset() => part = null;

    public override void Dispose()
    {
        base.Dispose();
        Reset();
    }
}
