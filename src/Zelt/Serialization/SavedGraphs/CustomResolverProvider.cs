using System.Buffers.Binary;
using MessagePack;
using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

/// <summary>The bytes start with the type's code, by which the right provider is found when reading them.</summary>
public sealed class CustomResolverProvider<TypeToResolve, Resolver> : ResolverProvider<byte[], TypeToResolve, Resolver>
    where TypeToResolve : class
    where Resolver : struct, IResolver<Resolver, TypeToResolve>
{
    protected override byte[] Write(Resolver record)
    {
        var buffer = new PooledBuffer();
        var writer = buffer.GetBufferWriter();
        BinaryPrimitives.WriteInt32LittleEndian(writer.GetSpan(sizeof(int)), TypeCode);
        writer.Advance(sizeof(int));
        MessagePackSerializer.Serialize(writer, record, SavedBytes.Options);
        var bytes = writer.WrittenSpan.ToArray();
        buffer.Release();
        return bytes;
    }

    protected override Resolver Read(byte[] data) =>
        MessagePackSerializer.Deserialize<Resolver>(data.AsMemory(sizeof(int)), SavedBytes.Options);
}
