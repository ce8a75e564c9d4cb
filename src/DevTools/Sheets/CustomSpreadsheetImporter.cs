using System.Collections;
using System.Globalization;
using System.Reflection;
using Helpers;
using SceneEngine;

namespace DevTools;

/// <summary>
/// Fills lists of an object from the pages of an online spreadsheet, one after the other. A page's first line names the fields, and every
/// further line is a record. Lines whose cell under "id" is empty are left out.
/// </summary>
/// <param name="targetListsFields">The lists, in the order in which they are filled.</param>
/// <param name="fieldPageNames">The page of each list.</param>
public sealed class CustomSpreadsheetImporter(
    object targetObject, FieldInfo[] targetListsFields, string documentID, Dictionary<FieldInfo, string> fieldPageNames)
{
    private const string URLFormat = "/spreadsheets/d/{0}/gviz/tq?tqx=out:csv&sheet={1}";
    private const int StepsOfPage = 3;

    private static readonly string[] LineBreaks = ["\r\n", "\r", "\n"];

    /// <summary>Set it during a run to stop before the next page.</summary>
    public bool abort;

    /// <summary>Raised when every page has been read or the run was aborted, but not when a page failed.</summary>
    public event Action? onComplete;

    public event Action? onOutputChanged;

    public event Action? onProgressChanged;

    /// <summary>What the import is doing, for people to read.</summary>
    public string Output
    {
        get;
        internal set
        {
            field = value;
            onOutputChanged?.Invoke();
        }
    } = "";

    /// <summary>0 to 1. A further run does not begin at 0 again: after a complete one it stays at 1.</summary>
    public float Progress
    {
        get;
        internal set
        {
            field = Math.Clamp(value, 0, 1);
            onProgressChanged?.Invoke();
        }
    }

    internal float ProgressElementDelta => 1f / targetListsFields.Length;

    /// <summary>
    /// Starts the import and returns at once. An error ends it and is logged; lists that are not finished then stay as they were.
    /// </summary>
    public void Run() => GameEngine.Current.MainThread.Forget(ImportPages());

    /// <summary>The cells of a line. A comma between quotes does not end a cell, and the quotes are dropped.</summary>
    public static List<string> Split(string line)
    {
        var cells = new List<string>();
        if (line.Length == 0)
            return cells;

        var start = 0;
        var isQuoted = false;
        for (var i = 0; i <= line.Length; i++)
        {
            if (i < line.Length && line[i] == '"')
                isQuoted = !isQuoted;
            if (i < line.Length && (line[i] != ',' || isQuoted))
                continue;

            cells.Add(line[start..i].Replace("\"", ""));
            start = i + 1;
        }

        return cells;
    }

    /// <summary>Null when the cell holds no value of that type.</summary>
    public static object? Parse(string cell, Type type)
    {
        if (type == typeof(string))
            return cell;

        if (type == typeof(int))
            return int.TryParse(cell, CultureInfo.InvariantCulture, out var whole) ? whole : null;

        if (type == typeof(bool))
            return bool.TryParse(cell, out var isTrue) ? isTrue : null;

        if (type == typeof(float))
            return cell.TryParseToFloat(out var number) ? number : null;

        if (type == typeof(double))
            return double.TryParse(cell.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var exact) ? exact : null;

        return type.IsEnum && Enum.TryParse(type, cell, ignoreCase: true, out var named) ? named : null;
    }

    private async Task ImportPages()
    {
        abort = false;
        using (var client = SheetPages.Connect())
        {
            foreach (var list in targetListsFields)
            {
                if (abort)
                    break;

                if (fieldPageNames.TryGetValue(list, out var page))
                    await ImportPage(client, list, page);
                else
                    GameEngine.Current.Log.Warning($"Page name for field {list.Name} not found.");
            }
        }

        onComplete?.Invoke();
    }

    private async Task ImportPage(HttpClient client, FieldInfo list, string page)
    {
        if (list.FieldType.GenericTypeArguments is not [var record, ..])
            throw new InvalidOperationException($"Could not identify type of defs stored in {list.Name}");

        Output = $"Downloading page '{page}'...";
        var address = SheetPages.AddressOf(URLFormat, documentID, page);
        if (!SheetPages.IsAddress(address))
        {
            abort = true;
            throw new UriFormatException($"Bad URL '{address}'");
        }

        var text = await SheetPages.Download(client, address);
        var lines = text.Split(LineBreaks, StringSplitOptions.None);
        if (lines.Length > 1 && lines[^1].Length == 0)
            lines = lines[..^1]; // a break at the end of the text begins no line
        Advance();

        Output = "Analyzing headers...";
        var headers = Split(lines[0]);
        var id = headers.FindIndex(static header => header.Equals("id", StringComparison.OrdinalIgnoreCase));
        var rows = lines.Skip(1).Select(Split).Where(cells => id < 0 || cells[id].Length > 0).ToList();
        Advance();

        Output = $"Populating list of defs '{list.Name}'<{record.Name}>...";
        var columns = ColumnsOf(record, headers);
        var records = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(record))!;
        foreach (var cells in rows)
        {
            var made = Activator.CreateInstance(record, nonPublic: true)!;
            foreach (var (field, column) in columns)
                field.SetValue(made, Parse(cells[column], field.FieldType));
            records.Add(made);
        }

        list.SetValue(targetObject, records);
        Advance();
    }

    private static Dictionary<FieldInfo, int> ColumnsOf(Type record, List<string> headers)
    {
        var columns = new Dictionary<FieldInfo, int>();
        for (var i = 0; i < headers.Count; i++)
        {
            if (headers[i].Length == 0)
                continue;

            var field = record.GetField(headers[i], BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            if (field is null)
                GameEngine.Current.Log.Warning($"Header '{headers[i]}' matches no field in {record.Name} type");
            else
                columns.Add(field, i);
        }

        return columns;
    }

    private void Advance() => Progress += ProgressElementDelta * (1f / StepsOfPage);
}
