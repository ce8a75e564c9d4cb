using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace SceneEngine;

/// <summary>
/// Writes a live object as a document would, with the fields that documents can set. Assets are written as their addresses.
/// </summary>
public static class DocumentWriter
{
    private static readonly JsonSerializerOptions Pretty = new() { WriteIndented = true };

    public static string Write(object? value) => NodeOf(value)?.ToJsonString(Pretty) ?? "null";

    private static JsonNode? NodeOf(object? value) => value switch
    {
        null => null,
        string or char or Asset or SceneObject or Script or Type or Enum => value.ToString(),
        IDictionary entries => new JsonObject(from object key in entries.Keys select KeyValuePair.Create($"{key}", NodeOf(entries[key]))),
        IEnumerable items => new JsonArray([.. from object? item in items select NodeOf(item)]),
        bool flag => flag,
        IFormattable number when value.GetType().IsPrimitive => JsonNode.Parse(number.ToString(null, CultureInfo.InvariantCulture)),
        _ => new JsonObject(
            from member in StoredType.Of(value.GetType()).Members select KeyValuePair.Create(member.Name, NodeOf(member.Get(value)))),
    };
}
