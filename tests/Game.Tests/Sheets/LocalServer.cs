using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Data;

/// <summary>A web server on this machine.</summary>
public sealed class LocalServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Func<Question, string?> answer;

    /// <param name="answer">Gives a <see cref="Reply"/>, or null to leave the request without an answer. Called on other threads.</param>
    public LocalServer(Func<Question, string?> answer)
    {
        this.answer = answer;
        HttpClient.DefaultProxy = new WebProxy(); // a proxy from the environment could not reach this machine
        listener.Start();
        _ = Serve();
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    public static string Reply(string status, string body = "", string type = "text/plain") =>
        $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Type: {type}\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    public void Dispose() => listener.Stop();

    /// <summary>Accepts connections until the listener is stopped.</summary>
    private async Task Serve()
    {
        while (true)
            _ = Answer(await listener.AcceptTcpClientAsync().ConfigureAwait(false));
    }

    private async Task Answer(TcpClient client)
    {
        using var _ = client;
        using var reader = new StreamReader(client.GetStream());
        var first = (await reader.ReadLineAsync().ConfigureAwait(false))!.Split(' ');
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while (await reader.ReadLineAsync().ConfigureAwait(false) is { Length: > 0 } line)
            headers[line[..line.IndexOf(':')]] = line[(line.IndexOf(':') + 2)..];
        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0) // reading 0 characters would wait for more data
            await reader.ReadBlockAsync(body).ConfigureAwait(false);

        if (answer(new Question(first[0], first[1], headers, new string(body))) is { } reply)
            await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(reply)).ConfigureAwait(false);
        else
            await reader.ReadLineAsync().ConfigureAwait(false); // until the other side gives up
    }

    /// <param name="Path">The path and the query of the request.</param>
    public sealed record Question(string Method, string Path, Dictionary<string, string> Headers, string Body);
}
