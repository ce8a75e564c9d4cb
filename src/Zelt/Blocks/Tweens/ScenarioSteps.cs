using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public abstract class ScenarioStep
{
    public JoinOrAppend JoinOrAppend = JoinOrAppend.Append;

    /// <summary>Null when there is nothing to do in this view.</summary>
    public abstract Tween? GetTween(TweenSequencer sequencer);

    /// <summary>All these steps, each after the others or beside them as it says.</summary>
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

/// <summary>Several movements and pauses that count as one step, so that others can begin together with all of them.</summary>
public sealed class AnimationsStep : ScenarioStep
{
    public AnimationStep[] Animations = [];

    public override Tween GetTween(TweenSequencer sequencer) => Sequence(Animations, sequencer);
}

/// <summary>Plays the view's first scenario of another action.</summary>
public sealed class ScenarioReferenceStep : ScenarioStep
{
    public ActionIdentifier AnimationScenario = null!;

    public override Tween? GetTween(TweenSequencer sequencer) => sequencer.GetScenarioTween(AnimationScenario.Id);
}

/// <summary>Lets an effect loose where the view is.</summary>
public sealed class ParticlesStep : ScenarioStep
{
    /// <summary>Comes from the pool and goes back by itself.</summary>
    public ObjectTemplate ParticleSystem = null!;

    public override Tween GetTween(TweenSequencer sequencer) => new TweenSequence(sequencer.Host).Call(() =>
    {
        // A hidden view hurries to its end.
        if (sequencer.IsRunning)
            sequencer.Engine.MainThread.Forget(EntityManager.GetSingleSystem<PoolingSystem>()!.GetViewFromPool(ParticleSystem, sequencer.Host.Position));
    });
}
