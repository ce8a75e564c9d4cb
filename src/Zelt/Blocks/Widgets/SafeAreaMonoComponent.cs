using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("UI", "Keeps a panel within the safe area of the screen, and tells that what lies on it may have moved")]
public sealed class SafeAreaMonoComponent : Script
{
    [Stored] private bool scaleWithSaveArea = true;

    protected override void Awake()
    {
        if (!scaleWithSaveArea)
            return;

        var rectTransform = Host.Get<CanvasRect>()!;
        rectTransform.AnchorMin = Canvas.SafeArea.Min / Camera.DesignSize;
        rectTransform.AnchorMax = Canvas.SafeArea.Max / Camera.DesignSize;
        EntityManager.Command(new SaveAreaUpdatedCommand());
    }
}
