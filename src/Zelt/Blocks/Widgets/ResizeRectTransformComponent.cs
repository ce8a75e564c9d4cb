using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Enlarges a panel to nearly the whole screen, and shrinks it to a corner again.</summary>
public sealed class ResizeRectTransformComponent : Script
{
    private static readonly Vector2 DefaultSize = new(560, 545);

    public void ToFullScreen() => Resize(new Vector2(0.9f, 1), default);

    public void ToDefault() => Resize(default, DefaultSize);

    private void Resize(Vector2 anchorMax, Vector2 sizeDifference)
    {
        var rectTransform = Host.Get<CanvasRect>()!;
        rectTransform.AnchorMin = default;
        rectTransform.AnchorMax = anchorMax;
        rectTransform.SizeDifference = sizeDifference;
    }
}
