namespace ZeltFramework.Engine;

/// <summary>
/// Copies lists of stored values, so that entities never change the lists of their template. Called by
/// generated code. If the target has a list already, that list is filled again, which saves creating a new one.
/// </summary>
public static class StoredLists
{
    public static T[]? Copy<T>(T[]? from, T[]? _) => from is null or [] ? from : (T[])from.Clone();

    public static T[]? Copy<T>(T[]? from, T[]? _, Func<T, T> copy)
    {
        var to = Copy(from, null);
        for (var i = 0; i < to?.Length; i++)
            to[i] = copy(to[i]);

        return to;
    }

    public static List<T>? Copy<T>(List<T>? from, List<T>? to)
    {
        if (from is null)
            return null;

        to ??= new(from.Count);
        to.Clear();
        to.AddRange(from);
        return to;
    }

    public static List<T>? Copy<T>(List<T>? from, List<T>? to, Func<T, T> copy)
    {
        to = Copy(from, to);
        for (var i = 0; i < to?.Count; i++)
            to[i] = copy(to[i]);

        return to;
    }

    public static Dictionary<string, T>? Copy<T>(Dictionary<string, T>? from, Dictionary<string, T>? to) => Copy(from, to, static item => item);

    public static Dictionary<string, T>? Copy<T>(Dictionary<string, T>? from, Dictionary<string, T>? to, Func<T, T> copy)
    {
        if (from is null)
            return null;

        to ??= new(from.Count);
        to.Clear();
        foreach (var (key, value) in from)
            to.Add(key, copy(value));

        return to;
    }
}
