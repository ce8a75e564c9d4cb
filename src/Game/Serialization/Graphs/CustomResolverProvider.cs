using System.Buffers.Binary;
using MessagePack;
using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

/// <summary>Turns the objects of one type into bytes that name the type, and back.</summary>
public abstract class CustomResolverProviderBase
{
    /// <summary>The hash of the type's name, with which the bytes begin.</summary>
    public abstract int TypeCode { get; }

    public abstract Type Type { get; }

    /// <summary>Null for an object of another type.</summary>
    public abstract byte[]? Serialize<T>(T data);

    /// <summary>A new object; null if it is no T.</summary>
    public abstract T? Deserialize<T>(byte[] data);

    /// <summary>Changes the object, unless the bytes are damaged.</summary>
    public abstract void DeserializeTo<T>(T obj, byte[] data);
}

public sealed class CustomResolverProvider<TypeToResolve, Resolver> : CustomResolverProviderBase
    where TypeToResolve : class
    where Resolver : struct, IResolver<Resolver, TypeToResolve>
{
    public override int TypeCode { get; } = IndexGenerator.GetIndexForType(typeof(TypeToResolve));

    public override Type Type => typeof(TypeToResolve);

    public override byte[]? Serialize<T>(T data)
    {
        if (data is not TypeToResolve typed)
        {
            ZeltDebug.LogError($"wrong serialization {Type.Name} to {typeof(T).Name}");
            return null;
        }

        // A graph's record fills buffers for its nodes meanwhile.
        var record = Resolver.In(typed);
        var buffer = new PooledBuffer();
        var writer = buffer.GetBufferWriter();
        BinaryPrimitives.WriteInt32LittleEndian(writer.GetSpan(sizeof(int)), TypeCode);
        writer.Advance(sizeof(int));
        MessagePackSerializer.Serialize(writer, record);
        var bytes = writer.WrittenSpan.ToArray();
        buffer.Release();
        return bytes;
    }

    public override T? Deserialize<T>(byte[] data) where T : default
    {
        var record = Read(data);
        // Nodes have members that only a document must set.
        var made = Activator.CreateInstance<TypeToResolve>();
        record.Out(ref made);
        if (made is T typed)
            return typed;

        LogWrongType<T>();
        return default;
    }

    public override void DeserializeTo<T>(T obj, byte[] data)
    {
        if (obj is null)
        {
            ZeltDebug.LogError("object is null");
            return;
        }

        var record = Read(data);
        if (obj is TypeToResolve typed)
            record.Out(ref typed);
        else
            LogWrongType<T>();
    }

    private static Resolver Read(byte[] data) => MessagePackSerializer.Deserialize<Resolver>(data.AsMemory(sizeof(int)), ResolversMap.Options);

    private void LogWrongType<T>() => ZeltDebug.LogError($"we cant cast {Type.Name} to {typeof(T).Name}");
}
