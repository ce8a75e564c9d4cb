using SceneEngine;

namespace Components;

/// <summary>Something that the tutorial can lift above the darkened screen.</summary>
public sealed class TutorialSelectableObjectMonoComponent : Script
{
    [Stored] private SceneObject target = null!;
    [Stored] private SceneObject selection = null!;

    /// <summary>What is lifted.</summary>
    public SceneObject Target => target;

    public void ShowSelection(bool show) => selection.Active = show;
}
