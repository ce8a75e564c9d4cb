namespace SceneEngine;

/// <summary>One movement of a skeleton. Documents write it as "Satyr/Walk": the skeleton's name and its own.</summary>
public sealed class SkeletonAnimation : Asset
{
    /// <summary>Seconds.</summary>
    public float Length { get; set; }
}
