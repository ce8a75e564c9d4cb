using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>Stands beside the controller and tells it that every other script of the scene has started.</summary>
[ScriptOrder(5000)]
public sealed class LateStartProvider : Script
{
    protected override void Start() => Host.Get<BaseGameController>()!.LateStart();
}
