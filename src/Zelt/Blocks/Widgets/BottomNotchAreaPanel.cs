using SceneEngine;

namespace Components;

/// <summary>Fills the strip below the safe area of the screen.</summary>
public sealed class BottomNotchAreaPanel : Script
{
    private CanvasRect rectTransform = null!;

    /// <param name="safeArea">In design pixels.</param>
    public void RefreshPanel(Area safeArea)
    {
        rectTransform.AnchorMin = default;
        rectTransform.AnchorMax = new(1, safeArea.Min.Y / Camera.DesignSize.Y);
    }

    protected override void Awake() => rectTransform = Host.Get<CanvasRect>()!;

    protected override void OnEnable() => RefreshPanel(Canvas.SafeArea);
}
