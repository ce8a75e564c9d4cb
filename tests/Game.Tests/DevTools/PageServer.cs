using System.Net;
using System.Net.Sockets;
using System.Text;
using DevTools;
using Systems;

namespace Game.Tests.DevTools;

/// <summary>Gives out pages on this machine, and is the service of all sheets as long as it lives.</summary>
public sealed class PageServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<TcpClient> silent = [];

    public PageServer()
    {
        listener.Start();
        Environment.SetEnvironmentVariable(SheetPages.Host, $"http://{listener.LocalEndpoint}/");
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Seconds, "600"); // a busy machine must not end a download
        _ = Serve();
    }

    /// <summary>What was asked for, in turn.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>The text for an address; null is refused.</summary>
    public Func<string, string?> Answer { get; set; } = static _ => null;

    /// <summary>Takes every question and never answers.</summary>
    public bool IsSilent { get; set; }

    public void Dispose()
    {
        Environment.SetEnvironmentVariable(SheetPages.Host, null);
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Seconds, null);
        listener.Stop();
        silent.ForEach(static client => client.Dispose());
    }

    private async Task Serve()
    {
        while (true)
        {
            TcpClient client;
            try { client = await listener.AcceptTcpClientAsync().ConfigureAwait(false); }
            catch (Exception e) when (e is SocketException or ObjectDisposedException) { return; }
            if (IsSilent)
            {
                silent.Add(client);
                continue;
            }
            using (client)
            using (var question = new StreamReader(client.GetStream()))
            {
                string address = (await question.ReadLineAsync().ConfigureAwait(false))!.Split(' ')[1];
                while (await question.ReadLineAsync().ConfigureAwait(false) is { Length: > 0 }) { }
                Asked.Add(address);
                string? text = Answer(address);
                byte[] body = Encoding.UTF8.GetBytes(text ?? "refused");
                string head = $"HTTP/1.1 {(text is null ? "403 Forbidden" : "200 OK")}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
                await client.GetStream().WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(head), .. body]).ConfigureAwait(false);
            }
        }
    }
}
