using Components;
using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>Describes a type of window: its template and its canvas. All of them are found by <see cref="Label"/>.</summary>
public sealed class UIBluePrint : Asset
{
    public const string Label = "UIBluePrints";

    [Carrying(typeof(UIActor))] public ObjectTemplate UIActor = null!;

    /// <summary>Used for the window's entity when the view comes from a pool. Otherwise the view's own actor names the template.</summary>
    public ActorContainer Container = null!;

    public UIIdentifier UIType = null!;

    /// <summary>Null for the main canvas.</summary>
    public AdditionalCanvasIdentifier? AdditionalCanvasIdentifier;

    public UIGroupTagComponent Groups = new();
}
