using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public abstract class ScenarioStep
{
    public JoinOrAppend JoinOrAppend = JoinOrAppend.Append;

    /// <summary>Null when this view has nothing for the step to do.</summary>
    public abstract Tween? GetTween(TweenSequencer sequencer);

    /// <summary>
    /// Combines the steps: each starts after the ones before it or together with the last one, as <see cref="JoinOrAppend"/> says.
    /// </summary>
    public static TweenSequence Sequence(ScenarioStep[] steps, TweenSequencer sequencer)
    {
        var sequence = new TweenSequence(sequencer.Host);
        foreach (var step in steps)
        {
            if (step.GetTween(sequencer) is not { } tween)
                continue;

            if (step.JoinOrAppend == JoinOrAppend.Join)
                sequence.Join(tween);
            else
                sequence.Append(tween);
        }

        return sequence;
    }
}

/// <summary>Combines several movements and pauses into one step, so that other steps can start together with all of them.</summary>
public sealed class AnimationsStep : ScenarioStep
{
    public AnimationStep[] Animations = [];

    public override Tween GetTween(TweenSequencer sequencer) => Sequence(Animations, sequencer);
}

/// <summary>Plays the view's first scenario for another action.</summary>
public sealed class ScenarioReferenceStep : ScenarioStep
{
    public ActionIdentifier AnimationScenario = null!;

    public override Tween? GetTween(TweenSequencer sequencer) => sequencer.GetScenarioTween(AnimationScenario.Id);
}

/// <summary>Shows an effect at the place of the view.</summary>
public sealed class ParticlesStep : ScenarioStep
{
    /// <summary>Taken from its pool; has to return there by itself.</summary>
    public ObjectTemplate ParticleSystem = null!;

    public override Tween GetTween(TweenSequencer sequencer) => new TweenSequence(sequencer.Host).Call(() =>
    {
        // A hidden view only jumps to the end of its movements and needs no effects.
        if (sequencer.IsRunning)
            sequencer.Engine.MainThread.Forget(EntityManager.GetSingleSystem<PoolingSystem>()!.GetViewFromPool(ParticleSystem, sequencer.Host.Position));
    });
}
