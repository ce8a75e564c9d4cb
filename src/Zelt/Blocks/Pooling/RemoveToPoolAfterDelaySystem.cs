using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Poolable", "Destroys its entity after the delay")]
public sealed class RemoveToPoolAfterDelaySystem : BaseSystem, IHaveActor, IUpdatable
{
    [Required] private RemoveDelayComponent removeDelayComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void UpdateLocal()
    {
        if (removeDelayComponent.Delay <= 0)
            Owner.ZeltDestroy();
        else
            removeDelayComponent.Delay -= Actor!.Engine.Clock.Delta;
    }
}
