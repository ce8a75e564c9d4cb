using SceneEngine;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>When it awakes, gives entities to the actors on active objects below its own, and starts them.</summary>
public sealed class InitChildActors : Script
{
    protected override void Awake() => Init(Host);

    /// <summary>Skips the top object itself and actors that have started already.</summary>
    internal static void Init(SceneObject top)
    {
        var actors = new List<Actor>();
        top.GetAllInTree(actors, inactiveToo: false);
        foreach (var actor in actors)
        {
            if (actor.Host != top && !actor.IsInited)
                actor.InitWithContainer();
        }
    }
}
