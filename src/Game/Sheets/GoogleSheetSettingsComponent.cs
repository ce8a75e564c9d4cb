using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Database", "Name and range of the sheet for each balance table")]
public sealed class GoogleSheetSettingsComponent : BaseComponent
{
    [Stored] private GoogleSheetSettings[] settings = [];

    /// <summary>Of several entries for the same table, the first counts.</summary>
    public bool TryGetSettings(int parsingId, out GoogleSheetSettings found)
    {
        foreach (var entry in settings)
        {
            if (entry.Identifier?.Id != parsingId)
                continue;

            found = entry;
            return true;
        }

        found = default;
        return false;
    }
}

public struct GoogleSheetSettings
{
    public ParsingIdentifier? Identifier;
    public string SheetName;
    public string CellsRange;

    /// <summary>A row with numbers but fewer cells than this is a mistake, for which the whole table is refused.</summary>
    public int ColumnsToParse;
}
