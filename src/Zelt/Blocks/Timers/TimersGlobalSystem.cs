using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Timers", "Zelt", "Counts down the timers of all entities, before ordinary systems are updated")]
public sealed class TimersGlobalSystem : BaseSystem, IPriorityUpdatable
{
    private EntitiesFilter filter = null!;

    public int Priority => -1;

    public override void InitSystem() => filter = Owner.World.GetFilter(Filter.Get<TimersHolderComponent>());

    public void PriorityUpdateLocal()
    {
        var delta = GameEngine.Current.Clock.Delta;
        foreach (var entity in filter)
        {
            // The timers may have been removed since the last frame.
            if (entity.TryGetComponent(out TimersHolderComponent? timers))
                timers.UpdateAllTimers(delta);
        }
    }
}
