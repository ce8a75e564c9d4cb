using System.Text.Json;
using System.Text.RegularExpressions;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>What can still be read of a player's file that is no whole document any more.</summary>
internal static partial class DamagedSave
{
    /// <summary>Picks every whole block out of the tower, wherever the damage is.</summary>
    public static List<BlockData> FindBlocks(string save)
    {
        var whole = new List<BlockData>();
        // Only backslashes stand between the parts of a block, as many as there are texts around it.
        foreach (Match block in WholeBlock().Matches(save.Replace("\\", "")))
        {
            try
            {
                whole.Add(JSONText.Read<BlockData>(block.Value));
            }
            catch (JsonException)
            {
                // This one is damaged.
            }
        }

        return whole;
    }

    [GeneratedRegex("""
        \{"BlockContainerId":[^{}]*\{[^{}]*\}\}
        """)]
    private static partial Regex WholeBlock();
}
