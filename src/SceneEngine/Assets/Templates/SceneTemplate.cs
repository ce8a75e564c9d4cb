namespace SceneEngine;

/// <summary>A template from scenes/. It is instantiated only once, so the instance is named like the template, without "(Clone)".</summary>
public sealed class SceneTemplate : ObjectTemplate
{
    protected override string NameEnding => "";
}
