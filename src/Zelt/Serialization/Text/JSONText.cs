using System.Text.Encodings.Web;
using System.Text.Json;

namespace ZeltFramework.Core;

/// <summary>The one way in which saves are written as text. Players' files are full of it, so it stays as it is.</summary>
public static class JSONText
{
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        // One digit is enough to give two blocks the same place.
        AllowDuplicateProperties = false,
        // Each text stands in another one as a string: more than a quote's backslash would be unreadable.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, options);

    /// <exception cref="JsonException">The text is broken, or something in it is missing or of the wrong kind.</exception>
    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options) ?? throw new JsonException("There is nothing in it");
}
