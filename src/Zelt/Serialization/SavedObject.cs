using System.Buffers;
using MessagePack;

namespace ZeltFramework.Core;

/// <summary>
/// Converts objects of a few types to bytes, together with the type's place in a list. No other types are ever created from such bytes.
/// </summary>
internal static class SavedObject
{
    // Files contain a kind's place in the list, so add new ones at the end.
    private static readonly SavedKind<object>[] kinds =
    [
        new SavedKind<object, bool>(), new SavedKind<object, int>(), new SavedKind<object, long>(), new SavedKind<object, float>(),
        new SavedKind<object, double>(), new SavedKind<object, string>(), new SavedKind<object, DateTime>(), new SavedKind<object, Guid>(),
        new SavedKind<object, int[]>(), new SavedKind<object, float[]>(), new SavedKind<object, string[]>(),
        new SavedKind<object, List<int>>(), new SavedKind<object, List<float>>(), new SavedKind<object, List<string>>(),
        new SavedKind<object, Dictionary<string, string>>(), new SavedKind<object, Dictionary<string, int>>(),
        new SavedKind<object, Dictionary<int, int>>(), new SavedKind<object, List<EntityResolver>>(), new SavedKind<object, IData>(),
    ];

    public static byte[] Write(object data)
    {
        var place = Array.FindIndex(kinds, kind => kind.Type.IsInstanceOfType(data));
        if (place < 0)
            throw new NotSupportedException(
                $"Failed to serialize. Reason: {data.GetType()} is none of {string.Join(", ", kinds.Select(known => known.Type.Name))}");

        var bytes = new ArrayBufferWriter<byte>();
        bytes.Write([(byte)place]);
        var writer = new MessagePackWriter(bytes);
        kinds[place].Serialize(ref writer, data, SavedBytes.Options);
        writer.Flush();
        return bytes.WrittenSpan.ToArray();
    }

    public static object Read(byte[] bytes)
    {
        if (bytes is not [var place, ..] || place >= kinds.Length)
            throw new InvalidDataException("nobody knows what it is");

        var reader = new MessagePackReader(bytes.AsMemory(1));
        return kinds[place].Deserialize(ref reader, SavedBytes.Options) ?? throw new InvalidDataException("it is empty");
    }
}
