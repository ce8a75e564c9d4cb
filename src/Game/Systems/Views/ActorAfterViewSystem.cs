using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>For entities whose view is the actor's own object: announces it once the entity has started.</summary>
public sealed class ActorAfterViewSystem : BaseSystem, IHaveActor, IAfterEntityInit
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void AfterEntityInit() => AfterViewService.ProcessAfterView(Owner, Actor!.SceneObject);
}
