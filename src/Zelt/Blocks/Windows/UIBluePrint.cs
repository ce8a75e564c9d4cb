using Components;
using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>A window: what shows it, and where. All of them are found by <see cref="Label"/>.</summary>
public sealed class UIBluePrint : Asset
{
    public const string Label = "UIBluePrints";

    [Carrying(typeof(UIActor))] public ObjectTemplate UIActor = null!;

    /// <summary>Fills the window's entity when its view comes from a pool; otherwise the view's own actor says.</summary>
    public ActorContainer Container = null!;

    public UIIdentifier UIType = null!;

    /// <summary>Null for the main canvas.</summary>
    public AdditionalCanvasIdentifier? AdditionalCanvasIdentifier;

    public UIGroupTagComponent Groups = new();
}
