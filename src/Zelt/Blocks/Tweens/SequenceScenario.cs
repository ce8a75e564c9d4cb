using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>How views act out one action. Many share it, so it remembers none of them.</summary>
public sealed class SequenceScenario : Asset
{
    public ActionIdentifier ActionIdentifier = null!;
    public ScenarioStep[] Animations = [];

    public Tween GetTween(TweenSequencer sequencer) => ScenarioStep.Sequence(Animations, sequencer);
}

public enum JoinOrAppend
{
    /// <summary>Begins together with the step before it.</summary>
    Join = 0,

    /// <summary>Waits until all steps before it are over.</summary>
    Append = 1,
}
