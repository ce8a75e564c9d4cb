using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>Tells the controller on the same object that all other scripts of the scene have started.</summary>
[ScriptOrder(5000)]
public sealed class LateStartProvider : Script
{
    protected override void Start() => Host.Get<BaseGameController>()!.LateStart();
}
