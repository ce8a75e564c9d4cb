using System.Globalization;
using ZeltFramework.Core;

namespace Helpers;

/// <summary>Reads the cells of balance tables.</summary>
public static class StringParseExtensions
{
    /// <summary>A comma counts as the decimal point, whatever the player's language.</summary>
    public static bool TryParseToFloat(this string input, out float result) =>
        float.TryParse(input.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out result);

    /// <summary>Gives the hash of the name; an empty cell names nothing.</summary>
    public static bool TryParseToIndex(this string? input, out int result)
    {
        result = string.IsNullOrEmpty(input) ? 0 : IndexGenerator.GenerateIndex(input);
        return !string.IsNullOrEmpty(input);
    }
}
