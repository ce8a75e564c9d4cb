using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>Writes to the engine's log, with the frame number before each line.</summary>
public sealed class ZeltDebugEngineSide(GameEngine engine) : IDebugDispatcher
{
    public void LogDebug(string info, object? context) => LogDebug(info);

    public void LogDebug(string info) => engine.Log.Info(Line(info));

    public void Log(string info) => engine.Log.Info(Line(info));

    public void LogWarning(string info) => engine.Log.Warning(Line(info));

    public void LogError(string info) => engine.Log.Error(Line(info));

    private string Line(string info) => $"[{engine.Clock.Frame}] {info}";
}
