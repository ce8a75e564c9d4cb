using System.Buffers.Text;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Web;
using Components;
using Systems;

namespace Game.Tests.Data;

/// <summary>
/// A spreadsheet service on this machine, and as long as it lives the one that the game is set up for. It opens its one document only to
/// whoever shows a pass, and gives a pass only for a request that its account's key has signed.
/// </summary>
public sealed class SheetsServer : IDisposable
{
    private const string Document = "balance/2?";
    private const string Scope = "only reading";
    private const string Pass = "come in";

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly RSA key = RSA.Create(2048);
    private readonly string keyFile = Path.GetTempFileName();

    public SheetsServer()
    {
        HttpClient.DefaultProxy = new WebProxy(); // a proxy of the surroundings does not know this machine
        listener.Start();
        File.WriteAllText(keyFile, JsonSerializer.Serialize(new
        {
            private_key_id = "the first",
            private_key = key.ExportPkcs8PrivateKeyPem(),
            client_email = "game@example.com",
            token_uri = Address + "/token",
        }));
        SetUp(keyFile, Address, Document, Scope, "600"); // a busy machine must not end a download
        _ = Serve();
    }

    /// <summary>The lines by the sheet's name, with commas between the cells.</summary>
    public Dictionary<string, string> Sheets { get; } = [];

    /// <summary>The whole answer, in place of the right one. Null leaves the question open.</summary>
    public Func<string?>? Fault { get; set; }

    public int Questions { get; private set; }

    private string Address => $"http://{listener.LocalEndpoint}";

    public void Dispose()
    {
        SetUp();
        listener.Stop();
        key.Dispose();
        File.Delete(keyFile);
    }

    private static void SetUp(string? key = null, string? service = null, string? document = null, string? scope = null, string? seconds = null)
    {
        Environment.SetEnvironmentVariable(GoogleCredentialsComponent.KeyFile, key);
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Service, service);
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Document, document);
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Scope, scope);
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Seconds, seconds);
    }

    private static string Reply(string status, string body = "") =>
        $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    /// <summary>Ends with the listener.</summary>
    private async Task Serve()
    {
        while (true)
        {
            _ = Answer(await listener.AcceptTcpClientAsync().ConfigureAwait(false));
            Questions++;
        }
    }

    private async Task Answer(TcpClient client)
    {
        using var _ = client;
        using var reader = new StreamReader(client.GetStream());
        var question = (await reader.ReadLineAsync().ConfigureAwait(false))!.Split(' ');
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while (await reader.ReadLineAsync().ConfigureAwait(false) is { Length: > 0 } line)
            headers[line[..line.IndexOf(':')]] = line[(line.IndexOf(':') + 2)..];
        var form = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (form.Length > 0) // reading nothing waits for more
            await reader.ReadBlockAsync(form).ConfigureAwait(false);

        var answer = Fault is not null ? Fault()
            : question is ["POST", "/token", _] ? GivePass(HttpUtility.ParseQueryString(new string(form)))
            : headers.GetValueOrDefault("Authorization") != $"Bearer {Pass}" ? Reply("401 Unauthorized")
            : Show(question);
        if (answer is not null)
            await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer)).ConfigureAwait(false);
        else
            await reader.ReadLineAsync().ConfigureAwait(false); // until the other side gives up
    }

    private string GivePass(System.Collections.Specialized.NameValueCollection form)
    {
        var parts = form["assertion"]!.Split('.');
        var isSigned = key.VerifyData(Encoding.ASCII.GetBytes($"{parts[0]}.{parts[1]}"), Base64Url.DecodeFromChars(parts[2]),
            HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        var (head, claims) = (JsonElement.Parse(Base64Url.DecodeFromChars(parts[0])), JsonElement.Parse(Base64Url.DecodeFromChars(parts[1])));
        var isRight = form["grant_type"] == "urn:ietf:params:oauth:grant-type:jwt-bearer"
            && (Text(head, "alg"), Text(head, "kid")) == ("RS256", "the first")
            && (Text(claims, "iss"), Text(claims, "scope"), Text(claims, "aud")) == ("game@example.com", Scope, Address + "/token")
            && claims.GetProperty("exp").GetInt64() - claims.GetProperty("iat").GetInt64() == 3600;
        return isSigned && isRight ? Reply("200 OK", JsonSerializer.Serialize(new { access_token = Pass, expires_in = 3599 })) : Reply("400 Bad Request");

        static string? Text(JsonElement json, string name) => json.GetProperty(name).GetString();
    }

    private string Show(string[] question)
    {
        var start = $"/v4/spreadsheets/{Uri.EscapeDataString(Document)}/values/";
        if (question[0] != "GET" || !question[1].StartsWith(start))
            return Reply("404 Not Found");

        var range = Uri.UnescapeDataString(question[1][start.Length..]);
        if (!Sheets.TryGetValue(range.Split('!')[0], out var sheet))
            return Reply("400 Bad Request", $"Unable to parse range: {range}");

        // As the service does, without what is empty at the end.
        var rows = sheet.TrimEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.TrimEnd(',').Split(','));
        return Reply("200 OK", sheet.Length > 0 ? JsonSerializer.Serialize(new { range, majorDimension = "ROWS", values = rows }) : $$"""{ "range": "{{range}}" }""");
    }
}
