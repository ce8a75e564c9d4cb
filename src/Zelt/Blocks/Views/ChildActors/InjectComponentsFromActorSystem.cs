using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Lets the scripts of the actor's object and all below it add their components")]
[Feature("InjectComponentsFromActor")]
public sealed class InjectComponentsFromActorSystem : BaseSystem, IHaveActor
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        Actor!.TryGetComponents<IComponentsProvider>(out var providers);
        foreach (var provider in providers)
            provider.Inject(Owner);
    }
}
