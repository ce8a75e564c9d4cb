using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>What is known of each animator controller, by its name.</summary>
public static class AnimatorManager
{
    public static readonly Dictionary<string, AnimatorHelper> animhelpers = [];
    public static readonly Dictionary<string, AnimatorStateResolver> animStateProviders = new(8);

    public static AnimatorHelper GetAnimatorHelper(string animatorName) => animhelpers.TryGetValue(animatorName, out var helper)
        ? helper
        : throw new KeyNotFoundException("we dont have animator helper for " + animatorName);

    /// <summary>The one that is known for the animator's controller, or else one by which each state plays the clip of its own name.</summary>
    public static AnimatorHelper GetAnimatorHelper(Animator animator) => animhelpers.TryGetValue(animator.Controller, out var helper)
        ? helper
        : new(animator.Clips.Keys.ToDictionary(IndexGenerator.GenerateIndex));

    /// <summary>A new state with the parameters that the controller starts with.</summary>
    public static AnimatorState GetAnimatorState(string animatorName)
    {
        if (!animStateProviders.TryGetValue(animatorName, out var resolver))
            throw new KeyNotFoundException($"Doesn't have needed provider for Animator {animatorName}, probably u should run codogen");

        var state = new AnimatorState();
        state.Load(resolver);
        return state;
    }
}

/// <param name="stateToAnimation">For each state's identifier the name of the clip that it plays.</param>
public sealed class AnimatorHelper(Dictionary<int, string> stateToAnimation)
{
    /// <summary>Gives a state of this animator another clip. A state that the controller doesn't have is passed over.</summary>
    public void SetOverride(Animator animatorToOverride, int stateIndex, AnimationClip animationClip)
    {
        if (stateToAnimation.TryGetValue(stateIndex, out var clip))
            animatorToOverride.Clips[clip] = animationClip;
    }
}
