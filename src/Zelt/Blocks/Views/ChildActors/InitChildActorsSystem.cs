using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Gives entities to the actors on active objects below the entity's own, and starts them")]
public sealed class InitChildActorsSystem : BaseSystem, IHaveActor
{
    public Actor? Actor { get; set; }

    public override void InitSystem() => InitChildActors.Init(Actor!.SceneObject);
}
