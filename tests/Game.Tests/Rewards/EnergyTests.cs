using Commands;
using Components;
using Game.Tests.Core;
using Systems;
using ZeltFramework.Core;

namespace Game.Tests.Economy;

public sealed class EnergyTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Energy_grows_in_battle_by_one_point_a_frame_at_most_and_is_gone_after_it()
    {
        var entity = Entity.Get("player");
        var energy = entity.AddComponent<PlayerEnergyComponent>();
        entity.AddComponent<EnergyGenerationComponent>().SetValue(0.2f);
        entity.AddComponent<EnergyRewardBonusComponent>();
        var state = entity.AddComponent<GameStateComponent>();
        entity.AddZeltSystem(new EnergyGenerationSystem());
        entity.Init();

        state.SetState(GameStateIdentifierMap.WaitForStartBattleState);
        game.Frame(100);
        Assert.Equal(0, energy.Value);

        state.SetState(GameStateIdentifierMap.BattleState);
        game.Frame(4);
        Assert.Equal(0, energy.Value);
        game.Frame(100);
        Assert.Equal(1, energy.Value);

        game.Frame(4);
        EntityManager.Command(new EnergyRewardRequestCommand());
        Assert.Equal(10, energy.Value);
        EntityManager.Command(new ResetStateCommand());
        game.Frame(4);
        Assert.Equal(0, energy.Value);
    }

    [Fact]
    public void Each_price_of_a_level_is_rounded_from_the_one_before()
    {
        var curve = new EnergyUpgradeComponent();
        Assert.Equal([9, 11, 13, 15, 18, 21, 25, 29, 34, 40, 47], Enumerable.Range(0, 11).Select(curve.GetUpgradeCost));
        Assert.Equal(int.MaxValue, curve.GetUpgradeCost(int.MaxValue));

        // Halves go to the even neighbour.
        curve.Setup(new() { UpgradeBaseCost = 5, UpgradeCostUpgradeMultiplier = 2.5f });
        Assert.Equal([5, 12, 30, 75, 188], Enumerable.Range(0, 5).Select(curve.GetUpgradeCost));
    }
}
