using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>A system for one script in its entity's view. While there is no such script, its commands do nothing.</summary>
public abstract class ViewPartSystem<T> : BaseSystem, IHaveActor, IInitAfterView where T : class
{
    /// <summary>The first T on the actor's object or below.</summary>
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
