using Components;
using Game.Tests.Content;
using Game.Tests.Core;
using ZeltFramework.Core;

namespace Game.Tests.Components;

public class WeaponDataTests
{
    [Fact]
    public void A_guns_damage_and_price_are_found_by_kind_level_and_stage()
    {
        using var folder = new GameFolder();
        using var game = new TestGame();
        using var log = new CapturedLog();
        folder["identifiers.json"] = """{ "WeaponIdentifier": ["Saw", "LaserGun"] }""";
        folder["tables/Guns.csv"] = """
            WeaponId,Level,LevelStage,Damage,UpgradeCost
            LaserGun,1,0,6,50
            Saw,2,0,16.9,115
            Saw,1,1,8.4,50
            Saw,1,0,7,40
            Saw,1,0,99,99
            """;
        var entity = Entity.Get("data");
        folder.Template("""{ "components": { "WeaponUpgradeComponent": { "defaultData": "table:Guns" } } }""").Init(entity);
        var guns = entity.Init().GetComponent<WeaponUpgradeComponent>();

        Assert.Equal("7 for 40, 8.4 for 50, 16.9 for 115, nothing", $"{Row(1, 0)}, {Row(1, 1)}, {Row(2, 0)}, {Row(2, 1)}");
        Assert.Single(log.Lines);

        guns.Setup(null);
        Assert.Equal(2, guns.WeaponsLevelData.Count);

        string Row(int level, int stage) =>
            guns.TryGetLevelData(WeaponIdentifierMap.Saw, level, stage, out var row) ? $"{row.Damage} for {row.UpgradeCost}" : "nothing";
    }
}
