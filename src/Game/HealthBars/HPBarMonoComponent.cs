using SceneEngine;
using ZeltFramework.Engine.Helpers;

namespace Components;

/// <summary>A health bar above an entity.</summary>
public sealed class HPBarMonoComponent : Script
{
    /// <summary>From how much on one sees any of it beside the bar's frame, as a part of the bar's height.</summary>
    private const float LeastSeen = 0.35f;

    [Stored] private Image fillImage = null!;
    [Stored] private Label hpValueText = null!;

    /// <param name="amount">0 to 1. Whoever has any health left shows some.</param>
    public void SetFillAmount(float amount)
    {
        var size = fillImage.Host.Get<CanvasRect>()!.Size;
        fillImage.Fill = amount > 0 ? Math.Max(amount, LeastSeen * size.Y / size.X) : 0;
    }

    public void SetValue(float value) => hpValueText.Text = ValueConverter.FloatToRoundedString(value);

    public void ShowValue(bool isShown) => hpValueText.Host.Active = isShown;
}
