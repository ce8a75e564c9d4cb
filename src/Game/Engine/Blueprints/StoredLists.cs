namespace ZeltFramework.Engine;

/// <summary>Copies lists of stored values, so that no entity writes into its template's. The generated copies of fields call it.</summary>
public static class StoredLists
{
    public static T[]? Copy<T>(T[]? from) => (T[]?)from?.Clone();

    public static T[]? Copy<T>(T[]? from, Func<T, T> copy) => from is null ? null : Array.ConvertAll(from, item => copy(item));

    public static List<T>? Copy<T>(List<T>? from) => from is null ? null : [.. from];

    public static List<T>? Copy<T>(List<T>? from, Func<T, T> copy) => from?.ConvertAll(item => copy(item));

    public static Dictionary<string, T>? Copy<T>(Dictionary<string, T>? from) => from is null ? null : new(from);

    public static Dictionary<string, T>? Copy<T>(Dictionary<string, T>? from, Func<T, T> copy) =>
        from?.ToDictionary(pair => pair.Key, pair => copy(pair.Value));
}
