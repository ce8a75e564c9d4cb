namespace ZeltFramework.Core;

/// <summary>Writes every line unchanged to the standard output, until an engine installs its own log.</summary>
public sealed class NullDebug : IDebugDispatcher
{
    public void LogDebug(string info, object? context) => Console.WriteLine(info);

    public void Log(string info) => Console.WriteLine(info);

    public void LogWarning(string info) => Console.WriteLine(info);

    public void LogError(string info) => Console.WriteLine(info);
}
