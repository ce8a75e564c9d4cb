namespace Systems;

public static class AssetServiceHelpers
{
    private static readonly string[] suf = ["B", "KB", "MB", "GB", "TB", "PB", "EB"];

    /// <summary>The size in a readable form, like "1.5 KB".</summary>
    public static string FormatBytes(long byteCount)
    {
        if (byteCount == 0)
            return "0" + suf[0];

        // Each unit is 2 to the power of 10 times the one before.
        var unit = Math.ILogB(byteCount) / 10;
        return $"{Math.Round(byteCount / Math.Pow(1024, unit), 1):F1} {suf[unit]}";
    }
}
