using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Global", "Stops the game's clock as long as any entity has a GamePauseLockerTagComponent")]
public sealed class GamePauseGlobalSystem : BaseSystem, IUpdatable
{
    private EntitiesFilter pauseLockersFilter = null!;
    private bool isPaused;

    public override void InitSystem() => pauseLockersFilter = Owner.World.GetFilter<GamePauseLockerTagComponent>();

    public void UpdateLocal()
    {
        pauseLockersFilter.ForceUpdateFilter();
        var isHeld = pauseLockersFilter.Count > 0;
        if (isHeld == isPaused)
            return;

        isPaused = isHeld;
        GameEngine.Current.Clock.Scale = isHeld ? 0 : 1;
    }
}
