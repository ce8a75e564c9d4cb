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

    protected static string? MistakeOf(float seconds) => seconds >= 0 ? null : $"a step cannot take {seconds} seconds";
}

public sealed class ScaleStep : ScenarioStep, IChecked
{
    /// <summary>Set as soon as the action begins; without it the step goes on from the size that it finds.</summary>
    public float? StartScale;

    public float Target = 1;

    /// <summary>Seconds.</summary>
    public float Duration;

    public Ease Ease = Ease.OutQuad;

    string? IChecked.Mistake => MistakeOf(Duration);

    public override Tween GetTween(TweenSequencer sequencer) => sequencer.Host.TweenScale(Target, Duration, StartScale).Eased(Ease);
}

public sealed class IntervalStep : ScenarioStep, IChecked
{
    /// <summary>Seconds.</summary>
    public float Interval;

    string? IChecked.Mistake => MistakeOf(Interval);

    public override Tween GetTween(TweenSequencer sequencer) => new TweenSequence(sequencer.Host).Wait(Interval);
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
