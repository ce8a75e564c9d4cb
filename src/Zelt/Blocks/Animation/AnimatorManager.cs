using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>
/// The states and start parameters of each animator controller, by the controller's name. Both tables are empty until a game fills them.
/// </summary>
public static class AnimatorManager
{
    public static readonly Dictionary<string, AnimatorHelper> animhelpers = [];
    public static readonly Dictionary<string, AnimatorStateResolver> animStateProviders = new(8);

    public static AnimatorHelper GetAnimatorHelper(string animatorName) => animhelpers.TryGetValue(animatorName, out var helper)
        ? helper
        : throw new KeyNotFoundException("we dont have animator helper for " + animatorName);

    /// <summary>The helper for the animator's controller. Without one, each state plays the clip that has the state's name.</summary>
    public static AnimatorHelper GetAnimatorHelper(Animator animator) => animhelpers.TryGetValue(animator.Controller, out var helper)
        ? helper
        : new(animator.Clips.Keys.ToDictionary(IndexGenerator.GenerateIndex));

    /// <summary>A new state with the controller's start parameters.</summary>
    public static AnimatorState GetAnimatorState(string animatorName)
    {
        if (!animStateProviders.TryGetValue(animatorName, out var resolver))
            throw new KeyNotFoundException($"Doesn't have needed provider for Animator {animatorName}, probably u should run codogen");

        var state = new AnimatorState();
        state.Load(resolver);
        return state;
    }
}

/// <param name="stateToAnimation">The name of the clip that each state plays, by the state's identifier.</param>
public sealed class AnimatorHelper(Dictionary<int, string> stateToAnimation)
{
    /// <summary>Makes a state of this animator play another clip. Does nothing when the controller has no such state.</summary>
    public void SetOverride(Animator animatorToOverride, int stateIndex, AnimationClip animationClip)
    {
        if (stateToAnimation.TryGetValue(stateIndex, out var clip))
            animatorToOverride.Clips[clip] = animationClip;
    }
}
