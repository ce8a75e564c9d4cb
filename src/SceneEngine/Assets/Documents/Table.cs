using System.Buffers;
using System.Globalization;
using System.Text.Json;

namespace SceneEngine;

/// <summary>
/// A list that is kept in a spreadsheet: the first line names the fields, every further line is an entry, or a note if it begins with #.
/// Cells are separated by semicolons or commas; with semicolons, numbers may have a decimal comma. Documents use the list by writing
/// "table:Name".
/// </summary>
/// <remarks>
/// The entries may have a list themselves, such as each stage its enemies. If columns name an enemy's fields beside the stage's, each line is
/// one enemy, and all lines that agree in the stage's columns make a stage.
/// </remarks>
internal sealed class Table : Asset
{
    public const string Prefix = "table:";

    private AssetFile file = null!;
    private string[] fields = [];
    private List<(string Place, string[] Cells)> lines = [];

    public static Table? Make(AssetFile file)
    {
        var texts = File.ReadAllText(file.Path).ReplaceLineEndings("\n").TrimEnd().Split('\n');
        var separator = texts[0].Contains(';') ? ';' : ',';
        var fields = texts[0].Split(separator, StringSplitOptions.TrimEntries);
        var lines = new List<(string, string[])>();
        for (var i = 1; i < texts.Length; i++)
        {
            if (texts[i].StartsWith('#'))
                continue;

            var cells = texts[i].Split(separator, StringSplitOptions.TrimEntries);
            var place = $"line {i + 1}";
            if (cells.Length == fields.Length)
                lines.Add((place, cells));
            else
                file.Fail($"{cells.Length} cells stand under {fields.Length} names", place);
        }

        return file.Mistakes.Count > 0 ? null : new Table { file = file, fields = fields, lines = lines };
    }

    public static object ReadRows(DocumentValue value, string name, Type list, Type item)
    {
        var assets = value.File.Assets;
        if (assets.Seek(typeof(Table), name) is not { } file)
            return value.Fail(assets.NameOfMissing(typeof(Table), name));

        return file.Asset is Table table ? table.Read(list, StoredType.Of(item)) : DocumentValue.Wrong;
    }

    private object Read(Type list, StoredType item)
    {
        // Several documents may use the table at the same time, and mistakes are noted in the table's own file.
        lock (lines)
        {
            var inner = InnerList(item);
            var part = inner is null ? item : PartOf(inner)!;
            foreach (var field in fields)
                if (item.Find(field) is null && part.Find(field) is null)
                    return new DocumentValue(file, default, name: "line 1")
                        .NoField(field, part.Type.Name, item.Members.Concat(part.Members).Select(known => known.Name));

            return ListRecipe.Of(list, inner is null ? ReadEach(lines, item) : ReadGroups(item, inner, part));
        }
    }

    /// <summary>The list whose entries have fields that columns name, though the item itself lacks them; null in a plain table.</summary>
    private StoredMember? InnerList(StoredType item)
    {
        var others = Array.FindAll(fields, field => item.Find(field) is null);
        return others.Length == 0 ? null
            : item.Members.FirstOrDefault(member => PartOf(member) is { } part && others.Any(field => part.Find(field) is not null));
    }

    private static StoredType? PartOf(StoredMember list) => ListRecipe.ItemOf(list.Type) is { } type ? StoredType.Of(type) : null;

    private List<object?> ReadEach(IEnumerable<(string Place, string[] Cells)> entries, StoredType type) =>
        [.. entries.Select(entry => ValueReader.Read(new(file, Write(entry.Cells, type), name: entry.Place), type.Type))];

    private List<object?> ReadGroups(StoredType item, StoredMember inner, StoredType part)
    {
        var items = new List<object?>();
        foreach (var group in lines.GroupBy(line => Write(line.Cells, item, inner.Name).GetRawText()))
        {
            var entry = ValueReader.ReadFields(new(file, JsonElement.Parse(group.Key), name: group.First().Place), item);
            entry.Add(inner, ListRecipe.Of(inner.Type, ReadEach(group, part)));
            items.Add(entry);
        }

        return items;
    }

    /// <summary>The type's fields as a document would write them, without those whose cells are empty.</summary>
    /// <param name="list">The name of a list that is filled later, and must not be missing until then.</param>
    private JsonElement Write(string[] cells, StoredType type, string? list = null)
    {
        var text = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(text))
        {
            json.WriteStartObject();
            for (var i = 0; i < fields.Length; i++)
            {
                if (cells[i].Length == 0 || type.Find(fields[i]) is null)
                    continue;

                var cell = cells[i].Replace(',', '.');
                var isNumber = double.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var number);
                if (isNumber && double.IsFinite(number))
                    json.WriteNumber(fields[i], number);
                else
                    json.WriteString(fields[i], cells[i]);
            }

            if (list is not null)
            {
                json.WriteStartArray(list);
                json.WriteEndArray();
            }

            json.WriteEndObject();
        }

        return JsonElement.Parse(text.WrittenSpan);
    }
}
