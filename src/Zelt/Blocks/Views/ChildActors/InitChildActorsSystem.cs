using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Fills and starts the actors on the active objects below the entity's own")]
public sealed class InitChildActorsSystem : BaseSystem, IHaveActor
{
    public Actor? Actor { get; set; }

    public override void InitSystem() => InitChildActors.Init(Actor!.SceneObject);
}
