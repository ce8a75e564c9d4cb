namespace SceneEngine;

/// <summary>
/// Where an editor's menu would offer to create an asset of the class, and how it would name the new file. The game does not read it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AssetMenuAttribute : Attribute
{
    public string? FileName { get; set; }

    public string? MenuName { get; set; }
}
