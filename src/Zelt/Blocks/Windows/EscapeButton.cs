using SceneEngine;

namespace Components;

/// <summary>Lets the Escape key press this button whenever a finger could.</summary>
public sealed class EscapeButton : Script
{
    protected override void Update()
    {
        if (Engine.Input.WentKeyDown("Escape") && IsWithinReach())
            Host.Get<Button>()!.Click();
    }

    private bool IsWithinReach()
    {
        var (bottomLeft, _, topRight, _) = Host.Get<CanvasRect>()!.Corners;
        return Engine.Canvases.At((bottomLeft + topRight) / 2)?.GetInParents<EscapeButton>() == this;
    }
}
