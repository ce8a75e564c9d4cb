using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>When the last fortress falls, the battle is won.</remarks>
[Documentation("Fortress", "When a fortress falls: pays its reward, and damages all enemies by the fortress's full health")]
public sealed class FortressDeathSystem : BaseSystem, IHaveActor, IReactCommand<AddComponentReactLocalCommand<IsDeadTagComponent>>
{
    [Required] public ActionsHolderComponent ActionsHolderComponent = null!;
    [Required] public HealthComponent HealthComponent = null!;
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    private EntitiesFilter enemies = null!, everybody = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        enemies = EntityManager.GetFilter(Filter.Get<EnemyTagComponent>(), Filter.Get<IsDeadTagComponent>());
        everybody = EntityManager.GetFilter<EnemyTagComponent>();
    }

    public void CommandReact(AddComponentReactLocalCommand<IsDeadTagComponent> command) => GameEngine.Current.MainThread.Forget(Fall());

    private async Task Fall()
    {
        ActionsHolderComponent.ExecuteAction(ActionIdentifierMap.Death);
        Pay();
        BattleOutcomeComponent.FallenFortresses++;
        var isLast = Owner.ContainsMask<LastFortressTagComponent>();
        if (isLast)
            EntityManager.Command(new LastFortressDeadCommand());
        else
            EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner.Command(new RejoiceCommand());

        var damage = new DamageCommand<float> { DamageDealer = Owner, DmgType = DamageIdentifierMap.Common, DamageValue = HealthComponent.CalculatedMaxValue };
        enemies.ForceUpdateFilter();
        foreach (var enemy in enemies)
            enemy.Command(damage);
        if (isLast)
            SweepAway();

        Actor!.SceneObject.Active = false;
        var fortress = Owner.GetAliveEntity();
        await GameEngine.Current.MainThread.Seconds(UnitDeathSystem.SecondsToSee);
        if (fortress.IsAlive)
            fortress.Entity.ZeltDestroyEndOfFrame();
    }

    /// <summary>Everybody should see the last fortress break.</summary>
    private void SweepAway()
    {
        var walls = new SweepAwayCommand
        {
            Left = Owner.GetPosition().X,
            Right = Owner.GetComponent<RightBorderPointProviderComponent>().Get.Host.Position.X,
        };
        everybody.ForceUpdateFilter();
        foreach (var enemy in everybody)
            enemy.Command(walls);
    }

    private void Pay()
    {
        if (Owner.TryGetComponent(out ResourceDropOnDeathRewardComponent? reward)
            && EntityManager.GetSingleComponent<HeroTagComponent>() is { } hero)
            reward.RewardDrops.Pay(Owner, hero.Owner);
    }
}
