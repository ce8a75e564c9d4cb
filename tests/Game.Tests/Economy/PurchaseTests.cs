using Commands;
using Components;
using Game.Tests.Content;
using Game.Tests.Start;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Economy;

/// <summary>The game's own purchases, and a tower that nobody builds on.</summary>
public sealed class PurchaseTests : IDisposable
{
    private readonly StartedGame game = new StartedGame(ContentTests.Load(), withScene: false).Frames(1);
    private readonly TillSystem till = new();
    private readonly Entity player, tower;

    public PurchaseTests()
    {
        player = Template("Player").GetEntity().Init();
        Template("DataBases").GetEntity().Init();
        Template("PurchasesManager").GetEntity().Init();

        tower = Entity.Get("tower");
        tower.AddComponent<TowerTagComponent>();
        tower.AddComponent<TowerBlocksHolderComponent>();
        tower.AddComponent<TowerHeightComponent>().MaxBlocksCount = 3;
        tower.AddZeltSystem(till);
        tower.Init();
    }

    private PlayerGoldComponent Gold => player.GetComponent<PlayerGoldComponent>();

    private TowerBlocksHolderComponent Blocks => tower.GetComponent<TowerBlocksHolderComponent>();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Complaints);
    }

    [Theory]
    [InlineData(PurchaseIdentifierMap.AddTowerBlock, 100, "block for 100")]
    [InlineData(PurchaseIdentifierMap.AddSawWeaponToTowerBlock, 120, "saved")]
    [InlineData(PurchaseIdentifierMap.AddLaserWeaponToTowerBlock, 200, "saved")]
    [InlineData(PurchaseIdentifierMap.AddPlasmaWeaponToTowerBlock, 260, "saved")]
    [InlineData(PurchaseIdentifierMap.UpgradeEnergyRegeneration, 9, "saved")]
    public async Task Whoever_has_the_price_can_buy(int purchase, int price, string effect)
    {
        var block = await Block();
        Gold.SetValue(price - 1);
        Buy(purchase, block);
        Assert.Equal(price - 1, Gold.Value);
        Assert.Empty(till.Notes);

        Gold.SetValue(price);
        Buy(purchase, block);
        Assert.Equal(0, Gold.Value);
        Assert.Equal([effect, $"Gold {-price}"], till.Notes);
    }

    [Fact]
    public void The_next_level_of_energy_costs_more_until_a_win_takes_all_levels_away()
    {
        Gold.SetValue(20);
        Buy(PurchaseIdentifierMap.UpgradeEnergyRegeneration);
        Buy(PurchaseIdentifierMap.UpgradeEnergyRegeneration);
        Assert.Equal((0, 11), (Gold.Value, player.GetComponent<EnergyRewardBonusComponent>().GetBonusValue()));

        player.GetComponent<EnergyLevelComponent>().Value = 0;
        EntityManager.Command(new ResetStateCommand());
        Gold.SetValue(9);
        Buy(PurchaseIdentifierMap.UpgradeEnergyRegeneration);
        Assert.Equal(0, Gold.Value);
    }

    [Fact]
    public void A_block_that_finds_no_room_is_not_paid()
    {
        Gold.SetValue(1000);
        Blocks.AddBlock(Entity.Get("hero").Init());
        Blocks.BlocksUnderConstruction = 1;
        Buy(PurchaseIdentifierMap.AddTowerBlock);
        Assert.Equal(900, Gold.Value);

        Blocks.BlocksUnderConstruction = 2;
        Buy(PurchaseIdentifierMap.AddTowerBlock);
        Assert.Equal(900, Gold.Value);
    }

    [Fact]
    public async Task A_block_gets_one_weapon_whose_price_comes_back_with_it()
    {
        var block = await Block();
        var point = block.GetComponent<WeaponHolderProviderComponent>().Holder.Host;
        Gold.SetValue(1000);
        HoldBack("Saw", frames: 2);
        Buy(PurchaseIdentifierMap.AddSawWeaponToTowerBlock, block);
        Buy(PurchaseIdentifierMap.AddLaserWeaponToTowerBlock, block);
        Assert.Equal((880, 120, 1), (Gold.Value, SellPrice(block), Blocks.WeaponsUnderConstruction));

        game.Frames(3);
        Buy(PurchaseIdentifierMap.AddLaserWeaponToTowerBlock, block);
        Assert.Equal((880, 120, 0), (Gold.Value, SellPrice(block), Blocks.WeaponsUnderConstruction));

        var saw = block.GetComponent<CurrentWeaponComponent>().Weapon.Entity!;
        Assert.Equal(block.GetAliveEntity(), saw.GetComponent<WeaponOwnerComponent>().WeaponOwner);
        Assert.Equal((point, point.Position), (saw.AsActor().SceneObject.Parent, saw.AsActor().SceneObject.Position));
        Assert.Equal((7f, 1, 0), (saw.GetComponent<DamageComponent>().Value,
            saw.GetComponent<LevelComponent>().Value, saw.GetComponent<LevelStageComponent>().Value));
    }

    [Fact]
    public void A_weapon_for_something_that_cannot_carry_one_is_not_paid()
    {
        Gold.SetValue(1000);
        Buy(PurchaseIdentifierMap.AddSawWeaponToTowerBlock, tower);
        Buy(PurchaseIdentifierMap.AddSawWeaponToTowerBlock, null);
        Assert.Equal(1000, Gold.Value);
    }

    [Fact]
    public async Task Nobody_waits_for_a_weapon_that_cannot_be_made()
    {
        var block = await Block();
        Gold.SetValue(1000);
        var saws = EntityManager.Default.GetSingleComponent<PurchaseGlobalHolderComponent>()!
            .PurchasesDictionary[PurchaseIdentifierMap.AddSawWeaponToTowerBlock].GetComponent<WeaponComponent>();
        saws.Weapon = Template("Player");
        Buy(PurchaseIdentifierMap.AddSawWeaponToTowerBlock, block);
        Assert.Contains("Player does not have any view", Assert.Single(game.Complaints));
        game.Complaints.Clear();
        Assert.False(Blocks.IsUnderConstruction);

        Buy(PurchaseIdentifierMap.AddLaserWeaponToTowerBlock, block);
        Assert.True(block.GetComponent<CurrentWeaponComponent>().Weapon.IsAlive);
    }

    [Fact]
    public async Task A_weapon_whose_tower_is_gone_meanwhile_goes_too()
    {
        Gold.SetValue(1000);
        HoldBack("Saw", frames: 4);
        var block = await Block();
        Buy(PurchaseIdentifierMap.AddSawWeaponToTowerBlock, block);
        tower.Dispose();
        block.ZeltDestroy();
        game.Frames(3);

        // Both get the places of the dead.
        var next = Entity.Get("next tower");
        var blocks = next.AddComponent<TowerBlocksHolderComponent>();
        Assert.Same(tower, next.Init());
        var nextBlock = await Block();
        Assert.Same(block, nextBlock);
        game.Frames(3);
        Assert.Equal(0, blocks.WeaponsUnderConstruction);
        Assert.Null(nextBlock.GetComponent<CurrentWeaponComponent>().Weapon.Entity);
        Assert.Equal(["Controller", nextBlock.AsActor().SceneObject.Name], game.Engine.Scene.Roots.Select(root => root.Name));
    }

    private static void Buy(int purchase, Entity? target = null) =>
        EntityManager.Command(new ProcessPurchaseCommand { PurchaseId = purchase, Target = target! });

    private static int SellPrice(Entity block) =>
        block.GetComponent<CountersHolderComponent>().GetIntValue(CounterIdentifierContainerMap.SellCost);

    private async Task<Entity> Block()
    {
        var actor = await Template("TowerBlock").GetActor();
        actor.InitEntity();
        return actor.Entity!;
    }

    private void HoldBack(string template, int frames) =>
        EntityManager.GetSingleSystem<AssetService>()!.HoldBack(Template(template).GetComponent<ViewReferenceComponent>()!.ViewReference, frames);

    private ActorContainer Template(string name) => game.Engine.Assets.Get<ActorContainer>(name);
}
