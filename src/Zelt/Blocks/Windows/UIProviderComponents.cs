using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("UI", "Provider", "Gives systems the parts of the entity's view by name")]
public sealed class UIAccessProviderComponent : BaseProviderComponent<UIAccessMonoComponent>;

[Documentation("UI", "Provider", "Gives systems the templates from which a window creates further parts")]
public sealed class UIAccessPrfbProviderComponent : BaseProviderComponent<UIAccessPrefabs>;

/// <summary>The template of a window. No code reads it: windows are made from a <see cref="ZeltFramework.Engine.UIBluePrint"/>.</summary>
[BluePrint]
public sealed class UIViewReferenceComponent : BaseComponent
{
    [Stored, Carrying(typeof(UIActor))] private ObjectTemplate uiReference = null!;

    public ObjectTemplate ViewReference => uiReference;
}

[Documentation("Provider", "Gives systems the group that fades the whole view, if the view's top object has one")]
public sealed class CanvasGroupProviderComponent : BaseComponent, IHaveActor
{
    [NonSerialized] public CanvasGroup? CanvasGroup;

    public Actor? Actor { get; set; }

    public override void Init()
    {
        if (Actor is not null && Actor.TryGetComponent(out CanvasGroup? group))
            CanvasGroup = group;
    }
}

[Documentation("UI", "The places of the view where widgets that belong to the entity lie")]
public sealed class UIPointsProviderComponent : BaseComponent, IHaveActor, IInitAfterView
{
    private UIPointMonoComponent[] uiPoints = [];

    public Actor? Actor { get; set; }

    public bool TryGetUIPoint(int id, [NotNullWhen(true)] out UIPointMonoComponent? point)
    {
        point = Array.Find(uiPoints, point => point.Id == id);
        return point is not null;
    }

    public override void Init() => Find();

    public void InitAfterView() => Find();

    public void Reset() => uiPoints = [];

    private void Find() => Actor?.TryGetComponents(out uiPoints);
}
