using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Actor", "Holder", "Every actor of the entity's scene object and below, the entity's own one first")]
public sealed class ChildActorsHolderComponent : BaseComponent, IHaveActor, IInitAfterView
{
    [NonSerialized] public Actor[] ChildActors = [];

    public Actor? Actor { get; set; }

    public override void Init() => Setup();

    public void InitAfterView() => Setup();

    public void Reset()
    {
    }

    private void Setup() => Actor!.TryGetComponents(out ChildActors);
}
