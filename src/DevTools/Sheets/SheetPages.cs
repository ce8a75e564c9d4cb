using System.Globalization;
using SceneEngine;
using Systems;

namespace DevTools;

/// <summary>Downloads pages of an online spreadsheet as text.</summary>
public static class SheetPages
{
    /// <summary>The environment variable with the service's address, like "https://sheets.example.com".</summary>
    public const string Host = "KEEP_ROLLING_SHEETS_PAGES";

    /// <param name="path">With {0}, {1}... where the values go. They are escaped.</param>
    public static string AddressOf(string path, params string[] values)
    {
        var host = Environment.GetEnvironmentVariable(Host) ?? "";
        if (host.Length == 0)
            GameEngine.Current.Log.Warning($"{Host} does not say where sheets are downloaded");
        return host.TrimEnd('/') + string.Format(CultureInfo.InvariantCulture, path, [.. values.Select(Uri.EscapeDataString)]);
    }

    public static bool IsAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp);

    public static HttpClient Connect() => new()
    {
        Timeout = LoadDataFromGoogleSheetsSystem.TimeLimit,
        MaxResponseContentBufferSize = SheetsService.LongestAnswer,
    };

    /// <exception cref="HttpRequestException">The service cannot be reached, or refuses.</exception>
    /// <exception cref="TimeoutException">It took too long.</exception>
    public static async Task<string> Download(HttpClient client, string address)
    {
        try
        {
            // ReadGoogleSheets blocks the game's thread until the download is done, so the download must not need that thread to go on.
            using var answer = await client.GetAsync(address).ConfigureAwait(false);
            answer.EnsureSuccessStatusCode();
            if (answer.Content.Headers.ContentType?.MediaType == "text/html")
                throw new HttpRequestException("there is a web page in its place; may everybody read the document?");

            return await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
        }
        catch (OperationCanceledException e)
        {
            throw new TimeoutException($"{address} was not there within {client.Timeout.TotalSeconds} s", e);
        }
    }
}
