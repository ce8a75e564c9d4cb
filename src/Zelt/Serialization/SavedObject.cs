using MessagePack;

namespace ZeltFramework.Core;

/// <summary>
/// Converts objects of a few types to bytes, together with the type's place in a list. No other types are ever created from such bytes.
/// </summary>
internal static class SavedObject
{
    // Files contain the index of the type, so add new types at the end.
    private static readonly Type[] types =
    [
        typeof(bool), typeof(int), typeof(long), typeof(float), typeof(double), typeof(string), typeof(DateTime), typeof(Guid),
        typeof(int[]), typeof(float[]), typeof(string[]), typeof(List<int>), typeof(List<float>), typeof(List<string>),
        typeof(Dictionary<string, string>), typeof(Dictionary<string, int>), typeof(Dictionary<int, int>),
        typeof(List<EntityResolver>), typeof(IData),
    ];

    public static byte[] Write(object data)
    {
        var type = Array.FindIndex(types, type => type.IsInstanceOfType(data));
        return type >= 0
            ? [(byte)type, .. MessagePackSerializer.Serialize(types[type], data)]
            : throw new NotSupportedException($"Failed to serialize. Reason: {data.GetType()} is none of {string.Join(", ", types.Select(known => known.Name))}");
    }

    public static object Read(byte[] bytes) => bytes is [var type, ..] && type < types.Length
        ? MessagePackSerializer.Deserialize(types[type], bytes.AsMemory(1), SavedBytes.Options) ?? throw new InvalidDataException("it is empty")
        : throw new InvalidDataException("nobody knows what it is");
}
