namespace ZeltFramework.Core;

/// <summary>Writes every line as it is to the standard output, until an engine brings a log of its own.</summary>
public sealed class NullDebug : IDebugDispatcher
{
    public void LogDebug(string info, object? context) => Console.WriteLine(info);

    public void Log(string info) => Console.WriteLine(info);

    public void LogWarning(string info) => Console.WriteLine(info);

    public void LogError(string info) => Console.WriteLine(info);
}
