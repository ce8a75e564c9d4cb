using SceneEngine;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Gives the actor of its object to all scripts of that object, and below, that need one.</summary>
public sealed class InjectActor : Script
{
    protected override void Awake()
    {
        var haveActors = new List<IHaveActor>();
        Host.GetAllInTree(haveActors);
        foreach (var script in haveActors)
            script.Actor = Host.Get<Actor>();
    }
}
