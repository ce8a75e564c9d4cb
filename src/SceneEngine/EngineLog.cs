namespace SceneEngine;

public enum LogLevel { Info, Warning, Error }

/// <summary>Messages for the person who runs the game. Any thread may write them; the program decides where they go.</summary>
public sealed class EngineLog
{
    public event Action<LogLevel, string>? Written;

    public void Info(string text) => Written?.Invoke(LogLevel.Info, text);
    public void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);
    public void Error(string text) => Written?.Invoke(LogLevel.Error, text);
    public void Error(string where, Exception e) => Error($"{where}: {e}");
}
