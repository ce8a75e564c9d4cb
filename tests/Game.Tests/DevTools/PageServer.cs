using DevTools;
using Game.Tests.Data;
using Systems;

namespace Game.Tests.DevTools;

/// <summary>Gives out pages on this machine, and is the service of all pages as long as it lives.</summary>
public sealed class PageServer : IDisposable
{
    private readonly LocalServer server;

    public PageServer()
    {
        server = new LocalServer(Serve);
        Environment.SetEnvironmentVariable(SheetPages.Host, server.Address + "/");
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Seconds, "600"); // a busy machine must not end a download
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
        server.Dispose();
    }

    private string? Serve(LocalServer.Question question)
    {
        Asked.Add(question.Path);
        return IsSilent ? null
            : Answer(question.Path) is not { } text ? LocalServer.Reply("403 Forbidden")
            : LocalServer.Reply("200 OK", text, text.StartsWith('<') ? "text/html" : "text/csv");
    }
}
