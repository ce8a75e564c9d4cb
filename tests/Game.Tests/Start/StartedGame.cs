using SceneEngine;
using ZeltFramework.Engine;

namespace Game.Tests.Start;

/// <summary>A whole game without a window. Unless the content has a start scene, the controller has no templates.</summary>
public sealed class StartedGame : IDisposable
{
    public StartedGame(AssetCatalogue assets)
    {
        Engine = new SceneEngine.Engine(seed: 1, assets: assets);
        Engine.Log.Written += (level, text) => (level == LogLevel.Info ? Lines : Complaints).Add(text);
        if (assets.Find<SceneTemplate>("scenes/Start") is { } scene)
        {
            scene.Instantiate(Engine);
            return;
        }

        var controller = Engine.Scene.Create("Controller");
        controller.Add<GameController>();
        controller.Add<ApplicationSetter>();
    }

    public SceneEngine.Engine Engine { get; }

    public List<string> Lines { get; } = [];

    /// <summary>Warnings and errors.</summary>
    public List<string> Complaints { get; } = [];

    public StartedGame Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Engine.Step();
        return this;
    }

    public void Dispose()
    {
        Engine.Quit();
        Engine.Dispose();
    }
}
