using SceneEngine;

namespace Components;

/// <summary>Names the animation with which a view attacks.</summary>
public sealed class SkeltaAnimationMapMonoComponent : Script
{
    public string attackAnimationName = "";
}
