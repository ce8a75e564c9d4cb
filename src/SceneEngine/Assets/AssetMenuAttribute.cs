namespace SceneEngine;

/// <summary>Where an editor offers to make an asset of the class, and under which name.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AssetMenuAttribute : Attribute
{
    public string? FileName { get; set; }

    public string? MenuName { get; set; }
}
