using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Columns: location, the fortress's place in it, health.</remarks>
[Documentation("Database", "Fortress", "Enemy", "Reads the health of fortresses from their balance sheet")]
public sealed class FortressDataParsingSystem : SheetParsingSystem<FortressesData>
{
    [Required] public FortressSheetDataComponent FortressSheetDataComponent = null!;

    protected override int ParsingId => ParsingIdentifierMap.FortressData;

    protected override FortressesData Read(SheetRow row) => new() { Location = row.Integer(0), Order = row.Integer(1), Hp = row.Integer(2) };

    protected override string SubjectOf(FortressesData row) => $"location {row.Location} fortress {row.Order}";

    protected override void TakeOver(List<FortressesData> rows)
    {
        FortressSheetDataComponent.Data.Clear();
        FortressSheetDataComponent.Data.AddRange(rows);
    }
}
