using SceneEngine;

namespace Components;

/// <summary>Names the animation for a view's attack. No code reads it.</summary>
public sealed class SkeltaAnimationMapMonoComponent : Script
{
    public string attackAnimationName = "";
}
