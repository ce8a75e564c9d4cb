using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Animation",
    "Other clips for certain states of the entity's animator. Only SetupOverrideAnimator puts them in, and no code calls it.")]
public sealed class OverrideAnimatorComponent : BaseComponent, IHaveActor
{
    [Stored] private OverrideAnimatonClip[] overrideAnimatonClips = [];

    public Actor? Actor { get; set; }

    /// <summary>Call it when the view is there, which can be later than the actor.</summary>
    public void SetupOverrideAnimator()
    {
        var animator = Actor!.SceneObject.GetInTree<Animator>()!;
        var helper = AnimatorManager.GetAnimatorHelper(animator);
        foreach (var entry in overrideAnimatonClips)
            helper.SetOverride(animator, entry.AnimatorStateIdentifier.Id, entry.AnimationClip);
    }
}

public struct OverrideAnimatonClip
{
    public AnimatorStateIdentifier AnimatorStateIdentifier;
    public AnimationClip AnimationClip;
}
