using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Animation", "Which animation of its skeleton an entity plays for an identifier")]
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

    /// <summary>None where each view has its own, as a gun has for each level.</summary>
    public SkeletonAnimation? AnimationReferenceAsset;

    public bool IsLoop;
}
