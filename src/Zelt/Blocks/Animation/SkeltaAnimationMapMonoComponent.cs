using SceneEngine;

namespace Components;

/// <summary>Names the animation that a view plays when it attacks.</summary>
public sealed class SkeltaAnimationMapMonoComponent : Script
{
    public string attackAnimationName = "";
}
