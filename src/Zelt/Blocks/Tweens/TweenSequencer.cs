using System.Collections.Immutable;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Animation", "Gives systems the script that plays the view's scenarios")]
public sealed class TweenSequencerProviderComponent : BaseProviderComponent<TweenSequencer>;

/// <summary>Plays movements of its object for actions of the view's entity, such as appearing or being upgraded.</summary>
public sealed class TweenSequencer : Script, IChecked
{
    public SequenceScenario[] SequenceScenario = [];

    private readonly List<TweenSequence> activeTweens = [];

    string? IChecked.Mistake => SequenceScenario.Select(scenario => Circle(scenario, [])).FirstOrDefault(circle => circle is not null);

    /// <summary>Plays all scenarios for that action, one after another.</summary>
    /// <param name="onComplete">Not called after <see cref="Stop"/>.</param>
    public void Play(int actionId, Action? onComplete = null) => Begin(actionId, onComplete);

    /// <summary>Completes when the action was played or stopped.</summary>
    public async Task PlayAsync(int actionId, CancellationToken cancellationToken = default)
    {
        cancellationToken.ThrowIfCancellationRequested();
        await Begin(actionId).Ended;
        cancellationToken.ThrowIfCancellationRequested();
    }

    /// <summary>Stops all movements where they are.</summary>
    public void Stop()
    {
        foreach (var tween in activeTweens)
            tween.Kill();

        activeTweens.Clear();
    }

    /// <summary>The first scenario for that action; null when the view has none.</summary>
    internal Tween? GetScenarioTween(int actionId) => FindScenario(actionId)?.GetTween(this);

    /// <summary>
    /// Moves everything to its end, since the view must look complete when it is shown again.
    /// Movements that start during this go on while the view is hidden.
    /// </summary>
    protected override void OnDisable()
    {
        foreach (var tween in activeTweens.ToArray())
        {
            activeTweens.Remove(tween);
            tween.Complete();
        }
    }

    private SequenceScenario? FindScenario(int actionId) => Array.Find(SequenceScenario, scenario => scenario.ActionIdentifier.Id == actionId);

    /// <param name="playing">The scenarios that are playing this one.</param>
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
