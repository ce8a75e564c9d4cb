using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Actor",
    "For an entity whose view is the actor's own object: reports the view as ready once the entity has started")]
public sealed class ActorAfterViewSystem : BaseSystem, IHaveActor, IAfterEntityInit
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void AfterEntityInit() => AfterViewService.ProcessAfterView(Owner, Actor!.SceneObject);
}
