using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// The steps that a view plays for one action, such as an upgrade. Many views share them, so they store nothing
/// about one view.
/// </summary>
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
