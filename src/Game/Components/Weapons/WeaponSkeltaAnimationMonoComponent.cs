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

            skeletonAnimation.Play(trackIndex, reference.AnimationReferenceAsset, isLoop);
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

            animation = reference.AnimationReferenceAsset;
            return true;
        }

        return false;
    }

    public void ClearTrack(int trackIndex) => skeletonAnimation.Clear(trackIndex);

    public void SetToSetupPose() => skeletonAnimation.Rest();
}

public struct AnimationReference
{
    public IdentifierContainer IdentifierContainer;
    public SkeletonAnimation AnimationReferenceAsset;

    /// <summary>What is heard with it.</summary>
    public AudioSource? Sound;
}
