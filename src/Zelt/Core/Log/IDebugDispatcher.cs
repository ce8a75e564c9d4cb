/// <summary>Receives the lines of <see cref="ZeltFramework.Core.ZeltDebug"/>, on the thread that logged them.</summary>
public interface IDebugDispatcher
{
    void LogDebug(string info, object? context);

    void Log(string info);

    void LogWarning(string info);

    void LogError(string info);
}
