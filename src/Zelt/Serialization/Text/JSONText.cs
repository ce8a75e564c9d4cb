using System.Text.Encodings.Web;
using System.Text.Json;

namespace ZeltFramework.Core;

/// <summary>Reads and writes the text of saves. Players have files in this format, so it must not change.</summary>
public static class JSONText
{
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        // Otherwise a file with one wrong digit could put two blocks in the same place without being noticed.
        AllowDuplicateProperties = false,
        // The texts are strings inside another text. Stronger escaping would make them unreadable.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, options);

    /// <exception cref="JsonException">The text is damaged, or something in it is missing or of the wrong type.</exception>
    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options) ?? throw new JsonException("There is nothing in it");
}
