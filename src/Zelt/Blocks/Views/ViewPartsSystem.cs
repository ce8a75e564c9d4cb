using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Sets a value on all scripts in the entity's view that take it, and again on each new view.</summary>
public abstract class ViewPartsSystem<T> : BaseSystem, IHaveActor, IInitAfterView where T : class
{
    protected T[] parts = [];

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        Actor!.TryGetComponents(out parts);
        Apply();
    }

    public void InitAfterView() => InitSystem();

    public void Reset() => parts = [];

    protected void Apply()
    {
        foreach (var part in parts)
            Apply(part);
    }

    protected abstract void Apply(T part);
}
