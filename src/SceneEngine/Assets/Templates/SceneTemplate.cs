namespace SceneEngine;

/// <summary>A template from scenes/. Its objects keep their names without an addition, since it is instantiated only once.</summary>
public sealed class SceneTemplate : ObjectTemplate
{
    protected override string NameEnding => "";
}
