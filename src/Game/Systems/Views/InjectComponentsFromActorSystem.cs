using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>A script of an actor that brings components for the entity.</summary>
public interface IComponentsProvider
{
    void Inject(Entity entity);
}

/// <summary>Lets the scripts of the actor's object and all below it add their components.</summary>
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
