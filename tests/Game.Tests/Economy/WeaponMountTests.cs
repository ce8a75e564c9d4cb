using System.Numerics;
using Components;
using Game.Tests.Content;
using Game.Tests.Start;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Economy;

public class WeaponMountTests
{
    [Fact]
    public async Task A_weapon_hangs_at_its_place_and_does_what_the_table_says_unless_its_block_died_meanwhile()
    {
        using var folder = new GameFolder();
        folder["identifiers.json"] = """{ "WeaponIdentifier": ["Saw"] }""";
        folder["tables/Guns.csv"] = "WeaponId,Level,LevelStage,Damage,UpgradeCost\nSaw,2,1,20.5,0";
        folder["views/Gun.json"] = """{ "scripts": { "Actor": {} } }""";
        folder["views/Block.json"] = """
            { "scripts": { "Actor": {} }, "children": [{ "name": "Place", "at": [1, 0.5], "scripts": { "WeaponHolderMonoComponent": {} } }] }
            """;
        folder["entities/Table.json"] = """{ "components": { "WeaponUpgradeComponent": { "defaultData": "table:Guns" } } }""";
        folder["entities/Saw.json"] = """
            { "components": {
                "ViewReferenceComponent": { "ViewReference": "views/Gun" },
                "DamageComponent": { "value": 3 }, "LevelComponent": {}, "LevelStageComponent": {} } }
            """;
        folder["entities/TowerBlock.json"] = """
            { "components": { "ViewReferenceComponent": { "ViewReference": "views/Block" }, "WeaponHolderProviderComponent": {} } }
            """;
        using var game = new StartedGame(folder.Load()).Frames(1);
        var assets = game.Engine.Assets;
        assets.Get<ActorContainer>("Table").GetEntity().Init();
        var saw = assets.Get<ActorContainer>("Saw");
        var place = await assets.Get<ActorContainer>("TowerBlock").GetActor(position: new Vector3(5, 3, 0));
        place.InitEntity();
        var block = place.Entity!;

        var mounted = (await block.MountWeapon(saw, level: 2, stage: 1))!;
        Assert.Equal(new Vector3(6, 3.5f, 0), mounted.AsActor().SceneObject.Position);
        Assert.Equal((20.5f, 2, 1), (mounted.GetComponent<DamageComponent>().Value,
            mounted.GetComponent<LevelComponent>().Value, mounted.GetComponent<LevelStageComponent>().Value));
        Assert.Equal(mounted.GetAliveEntity(), block.GetComponent<CurrentWeaponComponent>().Weapon);
        Assert.Equal(block.GetAliveEntity(), mounted.GetComponent<WeaponOwnerComponent>().WeaponOwner);

        var objects = game.Engine.Scene.Roots.Count;
        EntityManager.GetSingleSystem<AssetService>()!.HoldBack(saw.GetComponent<ViewReferenceComponent>()!.ViewReference, 2);
        var late = block.MountWeapon(saw, level: 2);
        block.ZeltDestroy();
        game.Frames(4);
        Assert.Null(await late);
        Assert.Equal(objects - 1, game.Engine.Scene.Roots.Count);
        Assert.Empty(game.Complaints);
    }
}
