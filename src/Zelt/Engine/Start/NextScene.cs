using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>Has another scene take the place of its own, as soon as that has started.</summary>
public sealed class NextScene : Script
{
    /// <summary>The scene's place among all, in the order of their addresses.</summary>
    public int sceneIndex = 1;

    [Stored] private Slider? progressBar = null;

    protected override void Start() => Engine.MainThread.Forget(Load());

    private async Task Load()
    {
        var engine = Engine;
        var next = engine.Assets.All<SceneTemplate>()[sceneIndex];
        // All content is there already.
        progressBar?.Value = 1;

        // What ends must be gone before the next scene's controller makes worlds of its own.
        foreach (var root in engine.Scene.Roots)
            root.Destroy();
        await engine.MainThread.NextFrame();
        next.Instantiate(engine);
    }
}
