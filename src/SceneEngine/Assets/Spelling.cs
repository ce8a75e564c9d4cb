namespace SceneEngine;

/// <summary>Suggests the right name for a misspelt one.</summary>
public static class Spelling
{
    /// <summary>"; did you mean ...?" to append to a message, or an empty text when no name is similar.</summary>
    public static string Hint(string found, IEnumerable<string> names)
    {
        string? nearest = null;
        var least = Math.Max(2, found.Length / 3) + 1;
        foreach (var name in names)
        {
            if (Math.Abs(name.Length - found.Length) >= least)
                continue;

            var distance = Distance(found, name);
            if (distance >= least)
                continue;

            (least, nearest) = (distance, name);
        }

        return nearest is null || least >= found.Length ? "" : $"; did you mean \"{nearest}\"?";
    }

    /// <summary>
    /// How many letters have to be added, removed, changed or swapped with their neighbour to turn one name into the other, ignoring case.
    /// </summary>
    private static int Distance(string a, string b)
    {
        var rows = new int[a.Length + 1, b.Length + 1];
        for (var i = 0; i <= a.Length; i++)
            rows[i, 0] = i;
        for (var j = 0; j <= b.Length; j++)
            rows[0, j] = j;
        for (var i = 1; i <= a.Length; i++)
            for (var j = 1; j <= b.Length; j++)
            {
                var change = Same(a[i - 1], b[j - 1]) ? 0 : 1;
                var least = Math.Min(Math.Min(rows[i - 1, j], rows[i, j - 1]) + 1, rows[i - 1, j - 1] + change);
                if (i > 1 && j > 1 && Same(a[i - 1], b[j - 2]) && Same(a[i - 2], b[j - 1]))
                    least = Math.Min(least, rows[i - 2, j - 2] + 1);
                rows[i, j] = least;
            }

        return rows[a.Length, b.Length];
    }

    private static bool Same(char a, char b) => char.ToLowerInvariant(a) == char.ToLowerInvariant(b);
}
