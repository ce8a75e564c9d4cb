namespace SceneEngine;

/// <summary>Where an editor's menu offers to create an asset of the class, and how it names the new file.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AssetMenuAttribute : Attribute
{
    public string? FileName { get; set; }

    public string? MenuName { get; set; }
}
