namespace SceneEngine;

/// <summary>A template of scenes/: it comes to life once, so its objects keep their names.</summary>
public sealed class SceneTemplate : ObjectTemplate
{
    protected override string NameEnding => "";
}
