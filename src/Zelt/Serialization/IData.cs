using MessagePack;
using MessagePack.Formatters;

namespace ZeltFramework.Core;

/// <summary>The saved form of any component. Its number is its line in the game's list of resolvers.</summary>
[MessagePackFormatter(typeof(AnyRecordFormatter))]
public interface IData;

public sealed class AnyRecordFormatter : IMessagePackFormatter<IData?>
{
    private static readonly SavedKinds<IData> kinds = GeneratedTypes.Game.Records;

    public void Serialize(ref MessagePackWriter writer, IData? value, MessagePackSerializerOptions options) =>
        kinds.Serialize(ref writer, value, options);

    public IData? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => kinds.Deserialize(ref reader, options);
}
