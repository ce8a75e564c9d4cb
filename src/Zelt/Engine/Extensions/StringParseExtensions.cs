using System.Globalization;
using ZeltFramework.Core;

namespace Helpers;

/// <summary>Reads the cells of balancing tables.</summary>
public static class StringParseExtensions
{
    /// <summary>A comma also counts as the decimal point, whatever the player's language.</summary>
    public static bool TryParseToFloat(this string input, out float result) =>
        float.TryParse(input.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out result);

    /// <summary>Returns the hash of the name. False for an empty cell.</summary>
    public static bool TryParseToIndex(this string? input, out int result)
    {
        result = string.IsNullOrEmpty(input) ? 0 : IndexGenerator.GenerateIndex(input);
        return !string.IsNullOrEmpty(input);
    }
}
