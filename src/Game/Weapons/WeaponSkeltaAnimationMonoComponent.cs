using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Plays the animations of a weapon's view by their identifiers.</summary>
public sealed class WeaponSkeltaAnimationMonoComponent : Script
{
    public AnimationReference[] AnimationReferences = [];

    [Stored] private SkeletonRenderer skeletonAnimation = null!;

    /// <summary>Does nothing when the view has no such animation.</summary>
    public void SetAnimation(int animationId, int trackIndex, bool isLoop)
    {
        foreach (var reference in AnimationReferences)
        {
            if (reference.IdentifierContainer.Id != animationId)
                continue;

            if (reference.Of(skeletonAnimation) is { } animation)
                skeletonAnimation.Play(trackIndex, animation, isLoop);
            reference.Sound?.Play();
            return;
        }
    }

    public bool TryGetAnimationReferenceById(int animationId, [NotNullWhen(true)] out SkeletonAnimation? animation)
    {
        animation = null;
        foreach (var reference in AnimationReferences)
        {
            if (reference.IdentifierContainer.Id != animationId)
                continue;

            animation = reference.Of(skeletonAnimation);
            return animation is not null;
        }

        return false;
    }

    public void ClearTrack(int trackIndex) => skeletonAnimation.Clear(trackIndex);

    public void SetToSetupPose() => skeletonAnimation.Rest();
}

public struct AnimationReference
{
    public IdentifierContainer IdentifierContainer;

    /// <summary>If null, the shown skeleton's animation with the identifier's name is played.</summary>
    public SkeletonAnimation? AnimationReferenceAsset;

    /// <summary>Played together with the animation.</summary>
    public AudioSource? Sound;

    /// <summary>Null when the skeleton knows no such animation.</summary>
    public readonly SkeletonAnimation? Of(SkeletonRenderer figure) =>
        AnimationReferenceAsset ?? figure.Skeleton?.FindAnimation(IdentifierContainer.Name);
}
