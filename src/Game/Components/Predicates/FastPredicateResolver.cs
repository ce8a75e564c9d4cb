using System.Reflection;
using MessagePack;
using MessagePack.Formatters;
using ZeltFramework.Core;

namespace Components;

/// <summary>One saved predicate together with its class, which must be one of the game's.</summary>
[MessagePackObject]
public struct FastPredicateResolver
{
    private static readonly Dictionary<string, Type> known =
        typeof(IPredicate).GetCustomAttributes<UnionAttribute>().ToDictionary(union => union.SubType.FullName!, union => union.SubType);

    [Key(0)] public byte[] data;

    /// <summary>Null when the record names any other class.</summary>
    [Key(1), MessagePackFormatter(typeof(PredicateTypeFormatter))] public Type? Type;

    public void SavePredicate(IPredicate predicate)
    {
        Type = predicate.GetType();
        data = MessagePackSerializer.Serialize(Type, predicate);
    }

    public readonly IPredicate GetPredicate() => Type is not null && known.ContainsValue(Type)
        ? (IPredicate)MessagePackSerializer.Deserialize(Type, data)!
        : throw new InvalidCastException($"{Type?.ToString() ?? "The record's class"} is no predicate of the game");

    /// <summary>Compares names and never asks the runtime for a type: that could load any class the bytes name.</summary>
    private sealed class PredicateTypeFormatter : IMessagePackFormatter<Type?>
    {
        public void Serialize(ref MessagePackWriter writer, Type? value, MessagePackSerializerOptions options) =>
            writer.Write(value?.AssemblyQualifiedName);

        public Type? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
            reader.ReadString() is { } name ? known.GetValueOrDefault(name.Split(',')[0]) : null;
    }
}
