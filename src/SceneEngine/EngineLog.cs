namespace SceneEngine;

public enum LogLevel { Info, Warning, Error }

/// <summary>Lines for whoever runs the game. Safe from any thread; where they go is the program's business.</summary>
public sealed class EngineLog
{
    public event Action<LogLevel, string>? Written;

    public void Info(string text) => Written?.Invoke(LogLevel.Info, text);
    public void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);
    public void Error(string text) => Written?.Invoke(LogLevel.Error, text);
    public void Error(string where, Exception e) => Error($"{where}: {e}");
}
