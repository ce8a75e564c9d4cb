using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("UI", "Fits a panel into the safe area of the screen, and sends a SaveAreaUpdatedCommand")]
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
