using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Moves the skeleton of a weapon's view, each movement by its identifier.</summary>
public sealed class WeaponSkeltaAnimationMonoComponent : Script
{
    public AnimationReference[] AnimationReferences = [];

    [Stored] private SkeletonRenderer skeletonAnimation = null!;

    /// <summary>Does nothing when the view has no such movement.</summary>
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

    /// <summary>None: whatever the shown skeleton calls like the identifier.</summary>
    public SkeletonAnimation? AnimationReferenceAsset;

    /// <summary>What is heard with it.</summary>
    public AudioSource? Sound;

    /// <summary>Null when the skeleton knows no such animation.</summary>
    public readonly SkeletonAnimation? Of(SkeletonRenderer figure) =>
        AnimationReferenceAsset ?? figure.Skeleton?.FindAnimation(IdentifierContainer.Name);
}
