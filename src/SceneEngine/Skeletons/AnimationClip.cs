namespace SceneEngine;

/// <summary>A piece of an animator's movement: how long it lasts and what it announces on the way.</summary>
public sealed class AnimationClip : Asset
{
    public float Length { get; set; }
    public ClipEvent[] Events { get; set; } = [];
}

/// <param name="Parameter">What the event is about; whoever listens knows its kind.</param>
public readonly record struct ClipEvent(float Time, string Name, Asset? Parameter);
