using MessagePack;

namespace ZeltFramework.Core;

internal static class SavedBytes
{
    /// <summary>Protects against manipulated data, since files can come from anywhere.</summary>
    public static readonly MessagePackSerializerOptions Options =
        MessagePackSerializerOptions.Standard.WithSecurity(MessagePackSecurity.UntrustedData);
}
