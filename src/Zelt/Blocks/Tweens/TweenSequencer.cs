using System.Collections.Immutable;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Animation", "Gives systems the script that acts out the view's scenarios")]
public sealed class TweenSequencerProviderComponent : BaseProviderComponent<TweenSequencer>;

/// <summary>Lets its object act out what happens to the view's entity: that it appears, or gets better.</summary>
public sealed class TweenSequencer : Script, IChecked
{
    public SequenceScenario[] SequenceScenario = [];

    private readonly List<TweenSequence> activeTweens = [];

    string? IChecked.Mistake => SequenceScenario.Select(scenario => Circle(scenario, [])).FirstOrDefault(circle => circle is not null);

    /// <summary>Plays every scenario of that action, one after another.</summary>
    /// <param name="onComplete">Not called when <see cref="Stop"/> ends it.</param>
    public void Play(int actionId, Action? onComplete = null) => Begin(actionId, onComplete);

    /// <summary>Complete when the action has been played or stopped.</summary>
    public async Task PlayAsync(int actionId, CancellationToken cancellationToken = default)
    {
        cancellationToken.ThrowIfCancellationRequested();
        await Begin(actionId).Ended;
        cancellationToken.ThrowIfCancellationRequested();
    }

    /// <summary>Leaves everything as it is at this moment.</summary>
    public void Stop()
    {
        foreach (var tween in activeTweens)
            tween.Kill();

        activeTweens.Clear();
    }

    /// <summary>The first scenario of that action; null when the view has none.</summary>
    internal Tween? GetScenarioTween(int actionId) => FindScenario(actionId)?.GetTween(this);

    /// <summary>Nobody sees the rest, and whoever shows the view next must find it whole. What begins at such an end goes on unseen.</summary>
    protected override void OnDisable()
    {
        foreach (var tween in activeTweens.ToArray())
        {
            activeTweens.Remove(tween);
            tween.Complete();
        }
    }

    private SequenceScenario? FindScenario(int actionId) => Array.Find(SequenceScenario, scenario => scenario.ActionIdentifier.Id == actionId);

    /// <param name="playing">The scenarios in which this one is played.</param>
    private string? Circle(SequenceScenario scenario, ImmutableList<SequenceScenario> playing)
    {
        var way = playing.Add(scenario);
        if (playing.Contains(scenario))
            return $"its scenarios play themselves for ever: {string.Join(" > ", way.Select(passed => passed.Name))}";

        return scenario.Animations.OfType<ScenarioReferenceStep>()
            .Select(step => FindScenario(step.AnimationScenario.Id) is { } next ? Circle(next, way) : null)
            .FirstOrDefault(circle => circle is not null);
    }

    private TweenSequence Begin(int actionId, Action? onComplete = null)
    {
        var sequence = new TweenSequence(Host);
        sequence.InLatePhase();
        foreach (var scenario in SequenceScenario)
        {
            if (scenario.ActionIdentifier.Id == actionId)
                sequence.Append(scenario.GetTween(this));
        }

        activeTweens.Add(sequence);
        sequence.OnComplete(() => activeTweens.Remove(sequence));
        if (onComplete is not null)
            sequence.OnComplete(onComplete);
        return sequence;
    }
}
