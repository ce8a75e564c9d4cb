using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace ZeltFramework.Core;

internal static class SavedBytes
{
    /// <summary>
    /// Protects against manipulated data, since files can come from anywhere. What the compiler has prepared comes first: a published game
    /// cannot prepare anything itself.
    /// </summary>
    public static readonly MessagePackSerializerOptions Options = MessagePackSerializerOptions.Standard
        .WithSecurity(MessagePackSecurity.UntrustedData)
        .WithResolver(CompositeResolver.Create(
            [
                new DictionaryFormatter<string, string>(), new DictionaryFormatter<string, int>(), new DictionaryFormatter<int, int>(),
                new ListFormatter<EntityResolver>(),
            ],
            [GeneratedMessagePackResolver.Instance, GeneratedTypes.Game.Formatters, StandardResolver.Instance]));
}
