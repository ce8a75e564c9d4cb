using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>A row of a balance sheet. It notes each cell that cannot be read, with sheet, row and column.</summary>
public sealed class SheetRow(GoogleSheetSettings sheet, int index, string[] cells)
{
    /// <summary>What is wrong with the row. Each text names the place.</summary>
    public List<string> Mistakes { get; } = [];

    /// <summary>
    /// A row without a number holds titles or notes and is skipped. A failed formula, like "#REF!" or "#N/A", counts as a
    /// number, so that the mistake is noted.
    /// </summary>
    public bool HasNumber => cells.Any(static cell => cell.TryParseToFloat(out _) || cell is "#N/A" or ['#', .., '!' or '?']);

    public int Integer(int column)
    {
        if (!int.TryParse(TextAt(column), out var number))
            Fail(column, $"\"{TextAt(column)}\" is no whole number");
        return number;
    }

    /// <param name="mistakeOf">Says what is wrong with the number, or null.</param>
    public float Float(int column, Func<float, string?>? mistakeOf = null)
    {
        if (!TextAt(column).TryParseToFloat(out var number) || !float.IsFinite(number))
        {
            Fail(column, $"\"{TextAt(column)}\" is no number");
            return 0;
        }

        if (mistakeOf?.Invoke(number) is { } mistake)
            Fail(column, mistake);
        return number;
    }

    /// <summary>The identifier for the name in this cell. A name that the game's content does not know is noted as a mistake.</summary>
    public int Name<T>(int column) where T : IdentifierContainer
    {
        if (GameEngine.Current.Assets.Get<Identifiers>("identifiers").MistakeOf(TextAt(column), typeof(T)) is { } mistake)
            Fail(column, mistake);
        TextAt(column).TryParseToIndex(out var id);
        return id;
    }

    public void Fail(int column, string mistake)
    {
        // The range begins at a cell like "B2", or at a whole column like "B".
        var letters = sheet.CellsRange.TakeWhile(char.IsAsciiLetter).Aggregate(0, (number, letter) => number * 26 + (letter & 31));
        _ = int.TryParse(string.Concat(sheet.CellsRange.SkipWhile(char.IsAsciiLetter).TakeWhile(char.IsAsciiDigit)), out var first);
        Mistakes.Add($"{sheet.SheetName}, row {Math.Max(first, 1) + index}, column {Letters(Math.Max(letters, 1) + column)}: {mistake}");
    }

    /// <summary>Columns count from 1: A to Z, then AA.</summary>
    private static string Letters(int column) =>
        (column > 26 ? Letters((column - 1) / 26) : "") + (char)('A' + (column - 1) % 26);

    private string TextAt(int column) => column < cells.Length ? cells[column] : "";
}
