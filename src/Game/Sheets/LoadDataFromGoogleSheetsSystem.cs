using System.Globalization;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Which one it is and how to get there say environment variables, for nothing of it belongs into this repository.</remarks>
[Documentation("Database", "Load", "Reads the sheets of the balance document")]
public sealed class LoadDataFromGoogleSheetsSystem : BaseSystem
{
    /// <summary>The address of the spreadsheet service.</summary>
    public const string Service = "KEEP_ROLLING_SHEETS_SERVICE";

    /// <summary>What the service calls the right to read spreadsheets.</summary>
    public const string Scope = "KEEP_ROLLING_SHEETS_SCOPE";

    /// <summary>The document's identifier.</summary>
    public const string Document = "KEEP_ROLLING_SHEETS_DOCUMENT";

    /// <summary>So many seconds the game waits for its sheets. Those that are not there by then count as unreadable.</summary>
    public const string Seconds = "KEEP_ROLLING_SHEETS_SECONDS";

    private const string Setup = $"{GoogleCredentialsComponent.KeyFile} has to name the file with the key of a service account, "
        + $"and {Service}, {Scope} and {Document} have to be set";

    [Required] private GoogleCredentialsComponent googleCredentialsComponent = null!;

    private ISheetsService? service;
    private CancellationTokenSource stop = new();
    private int frame = -1;

    public static TimeSpan TimeLimit => TimeSpan.FromSeconds(
        double.TryParse(Setting(Seconds), CultureInfo.InvariantCulture, out var seconds) && seconds is > 0 and < 3600 ? seconds : 10);

    public override void InitSystem()
    {
        // Who does not import has no key, and needs none.
        if (googleCredentialsComponent.GetCredentials() is not { Length: > 0 } credentials)
            return;

        try
        {
            service = Connect(credentials);
        }
        catch (Exception)
        {
            // The reason could quote the key.
            ZeltDebug.LogError($"The balance sheets cannot be read: {Setup}");
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        service?.Dispose();
    }

    /// <summary>Holds up the game until the answer is there.</summary>
    /// <returns>Whether there are any rows. Why a sheet cannot be read is written to the log.</returns>
    public bool TryGetData(string sheetName, string cellsRange, out IReadOnlyList<string[]> rows)
    {
        var range = $"{sheetName}!{cellsRange}";
        (var found, rows) = Result(range, Read(range));
        return found;
    }

    /// <inheritdoc cref="TryGetData"/>
    public async Task<(bool Found, IReadOnlyList<string[]> Rows)> TryGetDataAsync(string sheetName, string cellsRange)
    {
        var range = $"{sheetName}!{cellsRange}";
        var reading = Read(range);
        await Task.WhenAny(reading);
        return Result(range, reading);
    }

    /// <param name="credentials">The key of a service account.</param>
    /// <exception cref="Exception">The key or a setting is wrong. What it says must not be shown: it could quote the key.</exception>
    public static ISheetsService Connect(byte[] credentials) =>
        new SheetsService(credentials, Setting(Service), Setting(Document), Setting(Scope));

    /// <summary>Why a sheet could not be read, for people.</summary>
    public static string ReasonOf(Exception failure) => failure switch
    {
        OperationCanceledException => $"there was no answer for {TimeLimit.TotalSeconds} seconds",
        HttpRequestException => failure.Message,
        _ => "the service gives an answer that is none",
    };

    private static string Setting(string name) => Environment.GetEnvironmentVariable(name) ?? "";

    /// <summary>Away from the game's thread, which may be waiting for it.</summary>
    private Task<IReadOnlyList<string[]>> Read(string range)
    {
        // Sheets that are read in the same frame share its time: one after the other they would hold up the game for many times the limit.
        if (frame != GameEngine.Current.Clock.Frame)
            (frame, stop) = (GameEngine.Current.Clock.Frame, new CancellationTokenSource(TimeLimit));

        var time = stop.Token;
        return Task.Run(() => service is null ? throw new HttpRequestException(Setup) : service.Read(range, time));
    }

    private (bool Found, IReadOnlyList<string[]> Rows) Result(string range, Task<IReadOnlyList<string[]>> reading)
    {
        try
        {
            var rows = reading.GetAwaiter().GetResult();
            return (rows.Count > 0, rows);
        }
        catch (Exception exception)
        {
            ZeltDebug.LogError($"{range} cannot be read: {ReasonOf(exception)}");
            return (false, []);
        }
    }
}
