using System.Text;
using System.Text.RegularExpressions;
using SceneEngine;

namespace DevTools;

/// <summary>Reads whole sheets of an online spreadsheet. Every download blocks the caller until it is finished or times out.</summary>
public static partial class ReadGoogleSheets
{
    /// <summary>Separates the values of a list inside one cell.</summary>
    public const char Determiner = ';';

    /// <summary>Makes a record of every line of a sheet; <see cref="SheetRecords{T}"/> says how the sheet has to look.</summary>
    public static void FillData<T>(string documentId, string gridId, Action<List<T>> callback) where T : class, new() =>
        GetTable(documentId, gridId, table => callback(new SheetRecords<T>().Read(table)));

    /// <summary>Passes the sheet's rows to the callback. All are as long as the longest one; missing cells are null.</summary>
    public static void GetTable(string documentId, string gridId, Action<List<List<string?>>> callback) =>
        LoadWebClient(documentId, gridId, text =>
        {
            var grid = SplitCsvGrid(text);
            int width = grid.GetLength(0) - 1, height = grid.GetLength(1) - 1;
            callback([.. Enumerable.Range(0, height).Select(y => Enumerable.Range(0, width).Select(x => grid[x, y]).ToList())]);
        });

    public static void LoadWebClient(string documentId, string gridId, Action<string> callback) =>
        LoadWebClient(SheetPages.AddressOf("/spreadsheet/ccc?key={0}&usp=sharing&output=csv&id=KEY&gid={1}", documentId, gridId), callback);

    public static void LoadWebClient(string address, Action<string> callback) => LoadWebClient3(address, callback);

    /// <summary>Passes the downloaded text to the callback. When the download fails, logs why and passes an empty text.</summary>
    public static void LoadWebClient3(string address, Action<string> callback)
    {
        var text = "";
        try
        {
            using var client = SheetPages.Connect();
            text = SheetPages.Download(client, address).GetAwaiter().GetResult();
            GameEngine.Current.Log.Info(text);
        }
        catch (Exception e)
        {
            GameEngine.Current.Log.Error($"{address} is not downloaded: {e.Message}");
        }

        callback(text);
    }

    /// <summary>Shows the sheet in the browser, for editing.</summary>
    public static void OpenUrl(string documentId, string gridId) =>
        GameEngine.Current.Platform.OpenLink(SheetPages.AddressOf("/spreadsheets/d/{0}/edit#gid={1}", documentId, gridId));

    /// <summary>
    /// Splits a text at its carriage returns, but not at line feeds alone, and drops its quotes. Between quotes a carriage return does not
    /// end the line, and two quotes mean one.
    /// </summary>
    public static List<string> SmartSplit(string text)
    {
        var lines = new List<string>();
        var line = new StringBuilder();
        var isQuoted = false;
        for (var i = 0; i < text.Length; i++)
        {
            var next = i + 1 < text.Length ? text[i + 1] : '\0';
            switch (text[i])
            {
                case '"' when isQuoted && next == '"':
                    line.Append('"');
                    i++;
                    break;
                case '"':
                    isQuoted = !isQuoted;
                    break;
                case '\r' when !isQuoted:
                    lines.Add(line.ToString());
                    line.Clear();
                    if (next == '\n')
                        i++;
                    break;
                default:
                    line.Append(text[i]);
                    break;
            }
        }

        lines.Add(line.ToString());
        return lines;
    }

    /// <summary>The cells of a line, without an empty one at its end.</summary>
    public static List<string> SplitCsvLine(string line) => [.. Cells().Matches(line).Select(static cell => cell.Groups["x"].Value)];

    /// <summary>
    /// The cells by column and row, with an empty column and an empty row at the end. A comma between quotes ends a cell, too.
    /// </summary>
    public static string?[,] SplitCsvGrid(string text)
    {
        var lines = SmartSplit(text).ConvertAll(SplitCsvLine);
        var grid = new string?[lines.Max(static cells => cells.Count) + 1, lines.Count + 1];
        for (var y = 0; y < lines.Count; y++)
            for (var x = 0; x < lines[y].Count; x++)
                grid[x, y] = lines[y][x].Replace("\"\"", "\"");
        return grid;
    }

    /// <summary>All assets of a kind below a folder of the content, like "sprites/greece"; the empty text means everywhere.</summary>
    public static List<T> GetAssets<T>(string folder) where T : Asset =>
        [.. GameEngine.Current.Assets.All<T>().Where(asset => asset.Address.StartsWith(folder, StringComparison.Ordinal))];

    /// <summary>Does nothing: a document is saved by the editor in which it is changed.</summary>
    public static void SetDirty(Asset asset) { }

    [GeneratedRegex("""(((?<x>(?=[,]+))|"(?<x>([^"]|"")+)"|(?<x>[^,]+)),?)""", RegexOptions.ExplicitCapture)]
    private static partial Regex Cells();
}
