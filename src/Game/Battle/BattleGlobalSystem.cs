using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// A battle is won when the road is covered and no enemy is left, or when the last fortress falls, and lost when the hero dies.
/// </remarks>
[Documentation("Battle", "GameState", "Starts the battle, decides it once and ends it")]
public sealed class BattleGlobalSystem : BaseGameStateSystem, IUpdatable, IReactGlobalCommand<PlayerDeadCommand>,
    IReactGlobalCommand<ApplicationPauseChangedCommand>, IReactGlobalCommand<LastFortressDeadCommand>, IOnApplicationQuit
{
    private const float DelayBeforeEnd = 1.5f;

    [Single] public PlayerDistanceComponent PlayerDistanceComponent = null!;
    [Single] public CurrentLocationConfigProviderComponent CurrentLocationConfigProviderComponent = null!;

    private EntitiesFilter enemies = null!;
    private bool hasResult;
    private bool isWon;
    private bool isPaused;

    protected override int State => GameStateIdentifierMap.BattleState;

    public override void InitSystem() =>
        enemies = Owner.World.GetFilter(Filter.Get<EnemyTagComponent>(), Filter.Get<IsDeadTagComponent>());

    public void UpdateLocal()
    {
        if (hasResult || !IsCurrent || PlayerDistanceComponent.Value < CurrentLocationConfigProviderComponent.LocationConfig.TotalLength)
            return;

        Owner.RemoveComponent<BattleInProgressGlobalTagComponent>();
        enemies.ForceUpdateFilter();
        if (enemies.Count == 0)
            Win();
    }

    public void CommandGlobalReact(PlayerDeadCommand command) => Lose();

    public void CommandGlobalReact(LastFortressDeadCommand command) => Win();

    /// <summary>Whoever comes back to a battle finds it paused, unless it is decided: then there is nothing left to leave.</summary>
    public void CommandGlobalReact(ApplicationPauseChangedCommand command)
    {
        if (!IsCurrent || hasResult || command.IsPaused == isPaused)
            return;

        isPaused = command.IsPaused;
        if (!isPaused)
            Tell(new ShowUICommand { UIViewType = UIIdentifierMap.PauseWindow_UIIdentifier });
    }

    /// <summary>Whoever closes the game leaves the battle, and keeps what he collected in it. A win is saved already.</summary>
    public void OnApplicationExit()
    {
        if (!IsCurrent || isWon)
            return;

        Owner.World.GetSingleComponent<TutorialInfoComponent>()!.IsFirstBattlePassed |= hasResult;
        Owner.World.KeepCollectedGold();
        Tell(new SaveCommand());
    }

    protected override void ProcessState(int from, int to)
    {
        hasResult = isWon = false;
        PlayerDistanceComponent.SetValue(0);
        Tell(new ShowUICommand { UIViewType = UIIdentifierMap.BattleWindow_UIIdentifier });
        TowerOrders.Start(Owner.World);
        Owner.GetOrAddComponent<BattleInProgressGlobalTagComponent>();
        Tell(new BattleHasBegunCommand());
    }

    /// <summary>In a battle that the player leaves nobody fights on: the gold would be nobody's.</summary>
    protected override void StopState() => Decide();

    private void Win()
    {
        if (!Decide())
            return;

        isWon = true;
        Tell(new BattleWonCommand());
        GameEngine.Current.MainThread.Forget(EndWon(Visit));
    }

    private void Lose()
    {
        if (Decide())
            GameEngine.Current.MainThread.Forget(EndLost(Visit));
    }

    /// <summary>The first result counts and stops the fight. False for a later one, and for one that no battle waits for.</summary>
    private bool Decide()
    {
        if (hasResult || !IsCurrent)
            return false;

        hasResult = true;
        Owner.RemoveComponent<BattleInProgressGlobalTagComponent>();
        Tell(new BattleDecidedCommand());
        TowerOrders.Stop(Owner.World);
        enemies.ForceUpdateFilter();
        TowerOrders.Rest(enemies);
        return true;
    }

    // The player may leave the battle while its end waits, and be in the next one when it wakes up.

    private async Task EndWon(int battle)
    {
        await GameEngine.Current.MainThread.Seconds(DelayBeforeEnd);
        var show = await TakeTurn();
        show.Remove();
        if (battle != Visit)
            return;

        GameEngine.Current.Log.Info("LevelComplete");
        EndState();
    }

    private async Task EndLost(int battle)
    {
        var show = await TakeTurn();
        await GameEngine.Current.MainThread.Seconds(DelayBeforeEnd);
        show.Remove();
        if (battle == Visit)
            Tell(new ForceGameStateTransitionGlobalCommand { GameState = GameStateIdentifierMap.LoseState });
    }

    private async Task<VisualQueueLockComponent> TakeTurn()
    {
        var place = Owner.GetOrAddComponent<VisualQueueLockComponent>();
        ZeltDebug.Log($"locker queue {place.QueueIndex}");
        await place.GetWaitForQueue();
        return place;
    }
}
