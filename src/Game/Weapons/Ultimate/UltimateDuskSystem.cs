using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Darkens the scenery during an ultimate attack, so that everybody looks at the guns, and behind the window of a lost battle, where hero and
/// victors stay in the light.
/// </summary>
public sealed class UltimateDuskSystem : ViewPartSystem<DuskMonoComponent>, IUpdatable
{
    [Single] public GameStateComponent GameStateComponent = null!;

    private EntitiesFilter weaponsInUltimate = null!;

    public override void InitSystem()
    {
        base.InitSystem();
        weaponsInUltimate = EntityManager.GetFilter(Filter.Get<UltimateInProgressTagComponent>(), Filter.Get<IsDeadTagComponent>());
    }

    public void UpdateLocal()
    {
        if (part is not null)
            part.IsDark = weaponsInUltimate.Count > 0 || GameStateComponent.CurrentState == GameStateIdentifierMap.LoseState;
    }
}
