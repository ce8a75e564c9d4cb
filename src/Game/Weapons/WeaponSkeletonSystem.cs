using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Plays a weapon's animations, on the tracks that its map of animations names.</summary>
public abstract class WeaponSkeletonSystem : ViewPartSystem<WeaponSkeltaAnimationMonoComponent>
{
    [Required] private SkeltaAnimationMapComponent skeltaAnimationMap = null!;

    protected void Play(int animationId)
    {
        if (skeltaAnimationMap.TryGetAnimationReferenceById(animationId, out var animation))
            part?.SetAnimation(animationId, animation.TrackIndex, animation.IsLoop);
    }

    protected void Stop(int animationId)
    {
        if (part is null || !skeltaAnimationMap.TryGetAnimationReferenceById(animationId, out var animation))
            return;

        part.ClearTrack(animation.TrackIndex);
        part.SetToSetupPose();
    }
}
