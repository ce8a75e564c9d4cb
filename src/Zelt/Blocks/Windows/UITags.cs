using Commands;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("UI", "Tag", "On every window: its type. A window exists as long as its entity.")]
[RequiredAtContainer(typeof(EngineTransformComponent), typeof(EngineRectTransformComponent))]
public sealed class UITagComponent : BaseComponent
{
    public UIIdentifier ViewType = null!;

    /// <summary>Closes the first open window of this type as soon as the UI system is free.</summary>
    public void Hide() => Owner.World.Command(new HideUICommand { UIViewType = ViewType.Id });
}

[Documentation("UI",
    "A window that a ShowUICommand opens lies below those with the same or a higher priority, and above the others")]
public sealed class UIPriorityIndexComponent : BaseComponent
{
    public int Priority;
}

[Documentation("UI", "Tag", "While the UI system's entity has this tag, commands to show or hide a window wait")]
public sealed class UIBusyTagComponent : BaseComponent;

[Documentation("UI", "Tag", "Visual", "Marks a window that is on the screen; no system sets it")]
public sealed class UIShowedTagComponent : BaseComponent;

[Documentation("Tag", "Zelt", "A canvas of its own order, for windows that lie above or below the others")]
public sealed class AdditionalCanvasTagComponent : BaseComponent
{
    public AdditionalCanvasIdentifier AdditionalCanvasIdentifier = null!;

    /// <summary>The world's canvas with this identifier; null when there is none.</summary>
    /// <param name="world">Null for the default world.</param>
    public static Entity? Find(int identifier, World? world = null)
    {
        var canvases = (world ?? EntityManager.Default).GetFilter<AdditionalCanvasTagComponent>();
        canvases.ForceUpdateFilter();
        foreach (var canvas in canvases)
        {
            if (canvas.GetComponent<AdditionalCanvasTagComponent>().AdditionalCanvasIdentifier.Id == identifier)
                return canvas;
        }

        return null;
    }
}
