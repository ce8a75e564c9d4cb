using SceneEngine;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Fills and starts the actors on the active objects below its own, as soon as it wakes.</summary>
public sealed class InitChildActors : Script
{
    protected override void Awake() => Init(Host);

    /// <summary>Passes over the top object itself and over actors that have started.</summary>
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
