namespace ZeltFramework.Engine;

/// <summary>Copies lists of stored values, so that no entity writes into its template's. The generated copies of fields call it.</summary>
public static class StoredValues
{
    public static T[]? Copy<T>(T[]? from) => (T[]?)from?.Clone();

    public static T[]? Copy<T>(T[]? from, Func<T, T> copy) => from is null ? null : Array.ConvertAll(from, item => copy(item));

    public static List<T>? Copy<T>(List<T>? from) => from is null ? null : [.. from];

    public static List<T>? Copy<T>(List<T>? from, Func<T, T> copy) => from?.ConvertAll(item => copy(item));
}
