using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>Replaces its own scene by another one as soon as its own has started.</summary>
public sealed class NextScene : Script
{
    /// <summary>The index among all scenes, in the order of their addresses.</summary>
    public int sceneIndex = 1;

    [Stored] private Slider? progressBar = null;

    protected override void Start() => Engine.MainThread.Forget(Load());

    private async Task Load()
    {
        var engine = Engine;
        var next = engine.Assets.All<SceneTemplate>()[sceneIndex];
        // All content is loaded already.
        progressBar?.Value = 1;

        // The old scene has to be gone first, since the next scene's controller creates new worlds.
        foreach (var root in engine.Scene.Roots)
            root.Destroy();
        await engine.MainThread.NextFrame();
        next.Instantiate(engine);
    }
}
