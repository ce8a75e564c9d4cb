using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>On every window: which one it is. A window exists as long as its entity.</summary>
[RequiredAtContainer(typeof(EngineTransformComponent), typeof(EngineRectTransformComponent))]
public sealed class UITagComponent : BaseComponent
{
    public UIIdentifier ViewType = null!;
}

/// <summary>Of two windows on a canvas the one with the higher priority lies above.</summary>
public sealed class UIPriorityIndexComponent : BaseComponent
{
    public int Priority;
}

/// <summary>While the UI manager has it, whoever shows or hides a window waits.</summary>
public sealed class UIBusyTagComponent : BaseComponent;

public sealed class UIShowedTagComponent : BaseComponent;

/// <summary>A canvas of its own order, for windows that lie above or below the others.</summary>
public sealed class AdditionalCanvasTagComponent : BaseComponent
{
    public AdditionalCanvasIdentifier AdditionalCanvasIdentifier = null!;

    /// <summary>The world's canvas of this name; null when there is none.</summary>
    public static Entity? Find(World world, int identifier)
    {
        var canvases = world.GetFilter<AdditionalCanvasTagComponent>();
        canvases.ForceUpdateFilter();
        foreach (var canvas in canvases)
        {
            if (canvas.GetComponent<AdditionalCanvasTagComponent>().AdditionalCanvasIdentifier.Id == identifier)
                return canvas;
        }

        return null;
    }
}
