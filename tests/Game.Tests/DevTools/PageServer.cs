using DevTools;
using Game.Tests.Data;
using Systems;

namespace Game.Tests.DevTools;

/// <summary>A local server for spreadsheet pages. Until it is disposed, the developers' tools download from it.</summary>
public sealed class PageServer : IDisposable
{
    private readonly LocalServer server;

    public PageServer()
    {
        server = new LocalServer(Serve);
        Environment.SetEnvironmentVariable(SheetPages.Host, server.Address + "/");
        Environment.SetEnvironmentVariable(LoadDataFromGoogleSheetsSystem.Seconds, "600"); // a busy machine must not end a download
    }

    /// <summary>The addresses that were requested, in order.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>Gives the text for an address; null refuses the request.</summary>
    public Func<string, string?> Answer { get; set; } = static _ => null;

    /// <summary>True leaves all requests without an answer.</summary>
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
