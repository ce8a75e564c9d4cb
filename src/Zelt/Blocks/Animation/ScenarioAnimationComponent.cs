using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Animation", "Sequences of clips with their lengths; no system plays them")]
public sealed class ScenarioAnimationComponent : BaseComponent
{
    public ScenarioAnimation[] ScenarioAnimations = [];

    /// <summary>The length of the whole scenario in seconds.</summary>
    public bool TryGetScenarioLenght(int scenarioIndex, out float length)
    {
        foreach (var scenario in ScenarioAnimations)
        {
            if (scenario.ScenarioIndex != scenarioIndex)
                continue;

            length = scenario.GetScenarioLenght();
            return true;
        }

        length = 0;
        return false;
    }
}

public struct ScenarioAnimation
{
    [IdentifierDropDown(nameof(ScenarioAnimationIdentifier))] public int ScenarioIndex;
    public AnimationZeltInfo[] AnimationSteps;

    public readonly float GetScenarioLenght() => AnimationSteps?.Sum(step => step.AnimationLenght) ?? 0;
}

public struct AnimationZeltInfo
{
    /// <summary>The event of the clip at which the step ends; 0 when it ends with the clip.</summary>
    [IdentifierDropDown(nameof(AnimationEventIdentifier))] public int AnimationEvent;
    public float AnimationLenght;
    public AnimationClip animationClip;

    /// <summary>Reads the length from the clip: up to the event, or the whole clip.</summary>
    public void SetupLenght()
    {
        if (animationClip is null)
            return;

        AnimationLenght = animationClip.Length;
        if (AnimationEvent == 0)
            return;

        foreach (var passed in animationClip.Events)
        {
            if (passed.Parameter is not AnimationEventIdentifier identifier || identifier.Id != AnimationEvent)
                continue;

            AnimationLenght = passed.Time;
            return;
        }
    }
}
