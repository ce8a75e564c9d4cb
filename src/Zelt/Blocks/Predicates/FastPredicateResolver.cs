using MessagePack;
using ZeltFramework.Core;

namespace Components;

/// <summary>One saved predicate together with its class, which must be one of the game's.</summary>
[MessagePackObject]
public struct FastPredicateResolver
{
    [Key(0)] public byte[] data;

    /// <summary>Null when the record was read and names any other class.</summary>
    [Key(1), MessagePackFormatter(typeof(PredicateTypeFormatter))] public Type? Type;

    public void SavePredicate(IPredicate predicate)
    {
        Type = predicate.GetType();
        data = MessagePackSerializer.Serialize(Type, predicate);
    }

    public readonly IPredicate GetPredicate() => PredicateTypeFormatter.IsOfTheGame(Type)
        ? (IPredicate)MessagePackSerializer.Deserialize(Type, data, SavedBytes.Options)!
        : throw new InvalidCastException($"{Type?.ToString() ?? "The record's class"} is no predicate of the game");
}
