using SceneEngine;

namespace FirstScene;

/// <summary>Keeps watch: breathes, looks about, and lets his cape blow.</summary>
public sealed class Hero : Script
{
    private Gait _gait = null!;

    protected override void Start() => _gait = new Gait(Host.Get<FigureRenderer>()!,
        new Swing("cape", 9, 1.7f), new Swing("head", 3), new Swing("arm-front", 4, 0.7f));

    protected override void Update() => _gait.Walk((float)Engine.Clock.Now * 3);
}
