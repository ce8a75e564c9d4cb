using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>An event together with the state of the animator to which it belongs.</summary>
public sealed class AnimationStateEventBluePrint : Asset
{
    public AnimationEventIdentifier AnimationEvent = null!;
    public AnimatorStateIdentifier AnimatorStateIdentifier = null!;
}

/// <summary>Several events at the same moment of a clip.</summary>
public sealed class MultiAnimationEventBluePrint : Asset
{
    public AnimationEventIdentifier[] AnimationEvents = [];
    public AnimationStateEventBluePrint[] AnimationStateEvents = [];
}
