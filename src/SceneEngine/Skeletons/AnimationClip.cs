namespace SceneEngine;

/// <summary>A clip that an <see cref="Animator"/> plays: its length and the events on the way.</summary>
public sealed class AnimationClip : Asset
{
    public float Length { get; set; }
    public ClipEvent[] Events { get; set; } = [];
}

/// <param name="Parameter">What the event is about; listeners know the type to expect.</param>
public readonly record struct ClipEvent(float Time, string Name, Asset? Parameter);
