using System.Buffers;
using System.Globalization;
using System.Text.Json;

namespace SceneEngine;

/// <summary>
/// A list that is kept in a spreadsheet: the first line names the fields, every further line is an entry. Cells are separated
/// by semicolons or commas; with semicolons, numbers may have a decimal comma. Documents use the list by writing "table:Name".
/// </summary>
internal sealed class Table : Asset
{
    public const string Prefix = "table:";

    private AssetFile file = null!;
    private string[] fields = [];
    private DocumentValue[] rows = [];

    public static Table? Make(AssetFile file)
    {
        var lines = File.ReadAllText(file.Path).ReplaceLineEndings("\n").TrimEnd().Split('\n');
        var separator = lines[0].Contains(';') ? ';' : ',';
        var fields = lines[0].Split(separator, StringSplitOptions.TrimEntries);
        var rows = new DocumentValue[lines.Length - 1];
        for (var i = 0; i < rows.Length; i++)
        {
            var cells = lines[i + 1].Split(separator, StringSplitOptions.TrimEntries);
            var place = $"line {i + 2}";
            if (cells.Length == fields.Length)
                rows[i] = new DocumentValue(file, Write(fields, cells), name: place);
            else
                file.Fail($"{cells.Length} cells stand under {fields.Length} names", place);
        }

        return file.Mistakes.Count > 0 ? null : new Table { file = file, fields = fields, rows = rows };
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
        lock (rows)
        {
            foreach (var field in fields)
                if (item.Find(field) is null)
                    return new DocumentValue(file, default, name: "line 1")
                        .NoField(field, item.Type.Name, item.Members.Select(known => known.Name));
            var items = new List<object?>();
            foreach (var row in rows)
                items.Add(ValueReader.Read(row, item.Type));
            return ListRecipe.Of(list, items);
        }
    }

    /// <summary>The line as a document would write it, without the fields whose cells are empty.</summary>
    private static JsonElement Write(string[] fields, string[] cells)
    {
        var text = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(text))
        {
            json.WriteStartObject();
            for (var i = 0; i < fields.Length; i++)
            {
                if (cells[i].Length == 0)
                    continue;

                var cell = cells[i].Replace(',', '.');
                var isNumber = double.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var number);
                if (isNumber && double.IsFinite(number))
                    json.WriteNumber(fields[i], number);
                else
                    json.WriteString(fields[i], cells[i]);
            }

            json.WriteEndObject();
        }

        return JsonElement.Parse(text.WrittenSpan);
    }
}
