using MessagePack;

namespace ZeltFramework.Core;

internal static class SavedBytes
{
    /// <summary>For bytes that may come from anywhere.</summary>
    public static readonly MessagePackSerializerOptions Options =
        MessagePackSerializerOptions.Standard.WithSecurity(MessagePackSecurity.UntrustedData);
}
