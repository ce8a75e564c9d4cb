using Components;
using Game.Tests.Core;

namespace Game.Tests.Economy;

public class BlockTableTests
{
    [Fact]
    public void The_first_row_of_a_level_holds_until_a_new_table_comes()
    {
        using var log = new CapturedLog();
        var table = new BlocksUpgradeDataComponent();
        var shown = table.DataDictionary;

        table.Setup([Row(1, 300), Row(2, 420), Row(1, 999), Row(3, 590)]);
        Assert.Equal([300, 420, 590], shown.Values.Select(row => row.Hp));
        Assert.Contains("level 1", Assert.Single(log.Lines));

        table.Setup([Row(2, 500)]);
        Assert.Equal([500], shown.Values.Select(row => row.Hp));
        Assert.False(table.TryGetBlocksUpgradeData(1, out var missing));
        Assert.Equal(default, missing);
    }

    private static BlocksUpgradeData Row(int level, int hp) => new() { Level = level, Hp = hp };
}
