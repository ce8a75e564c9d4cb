using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Animation", "The skeleton animation that the entity plays for each animation identifier")]
public sealed class SkeltaAnimationMapComponent : BaseComponent
{
    public AnimationReferenceContainer[] AnimationReferenceContainers = [];

    public bool TryGetAnimationReferenceById(int id, out AnimationReferenceContainer container)
    {
        foreach (var candidate in AnimationReferenceContainers)
        {
            if (candidate.IdentifierContainer.Id != id)
                continue;

            container = candidate;
            return true;
        }

        container = default;
        return false;
    }
}

public struct AnimationReferenceContainer
{
    public int TrackIndex;
    public IdentifierContainer IdentifierContainer;

    /// <summary>Null for the animation that has the identifier's name in the shown skeleton.</summary>
    public SkeletonAnimation? AnimationReferenceAsset;

    public bool IsLoop;

    /// <summary>Null when the figure has no such animation.</summary>
    public readonly SkeletonAnimation? Of(SkeletonRenderer figure) =>
        AnimationReferenceAsset ?? figure.Skeleton?.FindAnimation(IdentifierContainer.Name);
}
