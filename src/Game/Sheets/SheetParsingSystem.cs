using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Reads one balance table from its sheet, each row as a <typeparamref name="TRow"/>. A table with a single mistake is not taken over:
/// all its mistakes are written to the log, and the game plays on with the values that it had.
/// </summary>
public abstract class SheetParsingSystem<TRow> : BaseSystem, IConfigParserSystem, IReactGlobalCommand<LoadDataFromGoogleCommand>
{
    [Required] public GoogleSheetSettingsComponent GoogleSheetSettingsComponent = null!;

    protected abstract int ParsingId { get; }

    private static LoadDataFromGoogleSheetsSystem Sheets => EntityManager.GetSingleSystem<LoadDataFromGoogleSheetsSystem>()!;

    public override void InitSystem()
    {
    }

    public async Task ParseConfig()
    {
        if (!GoogleSheetSettingsComponent.TryGetSettings(ParsingId, out var sheet))
            return;

        var (_, rows) = await Sheets.TryGetDataAsync(sheet.SheetName, sheet.CellsRange);
        ParseData(sheet, rows);
    }

    public void CommandGlobalReact(LoadDataFromGoogleCommand command)
    {
        if (!GoogleSheetSettingsComponent.TryGetSettings(ParsingId, out var sheet))
            return;

        Sheets.TryGetData(sheet.SheetName, sheet.CellsRange, out var rows);
        ParseData(sheet, rows);
    }

    protected abstract TRow Read(SheetRow row);

    /// <summary>
    /// What the row describes, such as a level of a weapon. Two rows for the same thing are a mistake. Null allows any rows.
    /// </summary>
    protected abstract string? SubjectOf(TRow row);

    /// <summary>Finds mistakes that only several rows together can have, and notes them in a row.</summary>
    protected virtual void Check(List<(SheetRow Place, TRow Data)> rows)
    {
    }

    /// <summary>Uses the new table, which has at least one row.</summary>
    protected abstract void TakeOver(List<TRow> rows);

    private void ParseData(GoogleSheetSettings sheet, IReadOnlyList<string[]> cells)
    {
        var rows = new List<(SheetRow Place, TRow Data)>();
        var subjects = new HashSet<string>();
        for (var i = 0; i < cells.Count; i++)
        {
            var place = new SheetRow(sheet, i, cells[i]);
            var row = Read(place);
            if (!place.HasNumber)
                continue;

            rows.Add((place, row));
            if (place.Mistakes.Count > 0)
                continue;

            if (cells[i].Length < sheet.ColumnsToParse)
                place.Fail(cells[i].Length, $"a row needs {sheet.ColumnsToParse} cells");
            else if (SubjectOf(row) is { } subject && !subjects.Add(subject))
                place.Fail(0, $"Information about {subject} was duplicated");
        }

        if (rows.Count == 0)
        {
            ZeltDebug.LogError($"{sheet.SheetName}!{sheet.CellsRange}: {this}No data found");
            return;
        }

        if (rows.TrueForAll(row => row.Place.Mistakes.Count == 0))
            Check(rows);
        var mistakes = rows.SelectMany(row => row.Place.Mistakes).ToList();
        foreach (var mistake in mistakes)
            ZeltDebug.LogError(mistake);
        if (mistakes.Count == 0)
            TakeOver([.. rows.Select(row => row.Data)]);
    }
}
