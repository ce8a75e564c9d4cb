using Commands;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tag", "Zelt", "The canvas on which windows lie unless they name another one")]
[RequiredAtContainer(typeof(EngineTransformComponent), typeof(AdditionalCanvasesSystem))]
[Feature("MainCanvas")]
public sealed class MainCanvasTagComponent : BaseComponent, IWorldSingleComponent, IHaveActor
{
    /// <summary>The other canvases, known once the game has started.</summary>
    [NonSerialized] public readonly List<Actor> AdditionalCanvases = new(3);

    public Actor? Actor { get; set; }

    /// <summary>Reports that windows can be shown, and finds the canvases below this one.</summary>
    public void GatherAdditionalCanvases()
    {
        Owner.World.Command(new CanvasReadyCommand());
        Actor!.TryGetComponents(out Actor[] actors);
        foreach (var actor in actors)
        {
            if (actor.IsAlive() && actor.Entity!.ContainsMask<AdditionalCanvasTagComponent>())
                AdditionalCanvases.Add(actor);
        }
    }
}
