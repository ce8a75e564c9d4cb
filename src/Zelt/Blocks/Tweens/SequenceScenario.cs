using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>How views show one action. Shared by many views, so it stores nothing about any of them.</summary>
public sealed class SequenceScenario : Asset
{
    public ActionIdentifier ActionIdentifier = null!;
    public ScenarioStep[] Animations = [];

    public Tween GetTween(TweenSequencer sequencer) => ScenarioStep.Sequence(Animations, sequencer);
}

public enum JoinOrAppend
{
    /// <summary>Starts together with the step before it.</summary>
    Join = 0,

    /// <summary>Starts when all steps before it are over.</summary>
    Append = 1,
}
