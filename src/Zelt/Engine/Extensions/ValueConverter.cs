using System.Globalization;

namespace ZeltFramework.Engine.Helpers;

public static class ValueConverter
{
    /// <summary>A short text for buttons and health bars, like "999", "1.5k" or "25M".</summary>
    public static string FloatToRoundedString(float value) => value switch
    {
        >= 1e12f => Short(value / 1e12f, "T"),
        >= 1e9f => Short(value / 1e9f, "B"),
        >= 1e6f => Short(value / 1e6f, "M"),
        >= 1e3f => Short(value / 1e3f, "k"),
        _ => ((int)value).ToString(CultureInfo.InvariantCulture),
    };

    private static string Short(float value, string unit) => value.ToString("0.#", CultureInfo.InvariantCulture) + unit;
}
