using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace DevTools;

/// <summary>Imports one page of a spreadsheet on demand.</summary>
public sealed class TestFx : Script
{
    /// <summary>The balance document, unless the scene names another one.</summary>
    public string documentID = Environment.GetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Document) ?? "";

    public string sheetName = "";

    private BoxUpgradesData data = null!;
    private CustomSpreadsheetImporter importer = null!;

    protected override void Start()
    {
        data = new BoxUpgradesData();
        var list = typeof(BoxUpgradesData).GetField("boxUpgrades")!;
        importer = new CustomSpreadsheetImporter(data, [list], documentID, new() { [list] = sheetName });
        importer.onComplete += OnImportComplete;
        importer.onOutputChanged += OnImporterOnonOutputChanged;
    }

    public void Run() => importer.Run();

    private void OnImporterOnonOutputChanged() => ZeltDebug.Log(importer.Output);

    private void OnImportComplete() => Engine.Log.Info("Import complete!");
}
