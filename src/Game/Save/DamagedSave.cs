using System.Text.Json;
using System.Text.RegularExpressions;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Systems;

/// <summary>Finds what can still be read in a player's damaged file.</summary>
internal static partial class DamagedSave
{
    /// <summary>Finds all undamaged blocks of the tower, before and behind the damage.</summary>
    public static List<BlockData> FindBlocks(string save)
    {
        var whole = new List<BlockData>();
        // The blocks are saved as a text within other texts, which puts any number of backslashes before their quotes.
        foreach (Match block in WholeBlock().Matches(save.Replace("\\", "")))
        {
            try
            {
                whole.Add(JSONText.Read(block.Value, SavedTexts.Forms.BlockData));
            }
            catch (JsonException)
            {
                // A damaged block is left out.
            }
        }

        return whole;
    }

    [GeneratedRegex("""
        \{"BlockContainerId":[^{}]*\{[^{}]*\}\}
        """)]
    private static partial Regex WholeBlock();
}
