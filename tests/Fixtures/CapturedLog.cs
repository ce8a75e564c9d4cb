using ZeltFramework.Core;

namespace Game.Tests.Core;

/// <summary>Keeps the log's lines instead of writing them, until it is disposed.</summary>
public sealed class CapturedLog : IDebugDispatcher, IDisposable
{
    private readonly IDebugDispatcher before = ZeltDebug.Dispatcher;

    public CapturedLog() => ZeltDebug.Init(this);

    public List<string> Lines { get; } = [];

    public List<string> Errors { get; } = [];

    public void LogDebug(string info, object? context) => Lines.Add(info);

    public void Log(string info) => Lines.Add(info);

    public void LogWarning(string info) => Lines.Add(info);

    public void LogError(string info) => Errors.Add(info);

    public void Dispose() => ZeltDebug.Init(before);
}
