using System.Numerics;
using SceneEngine;
using ZeltFramework.Engine.Helpers;

namespace Components;

/// <summary>A health bar above an entity.</summary>
public sealed class HPBarMonoComponent : Script
{
    /// <summary>From how much on one sees any of it beside the bar's frame, as a part of the bar's height.</summary>
    private const float LeastSeen = 0.5f;

    private const float HeartSwells = 0.2f;

    private static readonly Colour Blood = new(0xE5, 0x48, 0x3F), Bright = new(0xFF, 0xB4, 0x96);

    [Stored] private Image fillImage = null!;
    [Stored] private Label hpValueText = null!;

    /// <summary>Beats at the bar's end while its owner is in peril.</summary>
    [Stored] private SceneObject heart = null!;

    /// <summary>Lies around the bar where it hangs on a wall.</summary>
    [Stored] private SceneObject rim = null!;

    /// <param name="amount">0 to 1. Whoever has any health left shows some.</param>
    public void SetFillAmount(float amount)
    {
        var size = fillImage.Host.Get<CanvasRect>()!.Size;
        fillImage.Fill = amount > 0 ? Math.Max(amount, LeastSeen * size.Y / size.X) : 0;
    }

    /// <summary>Nobody lives with 0.</summary>
    public void SetValue(float value) => hpValueText.Text = ValueConverter.FloatToRoundedString(value > 0 ? Math.Max(value, 1) : 0);

    /// <summary>On a wall of the tower, a bare strip would pass for a part of it: there it has a rim and a heart.</summary>
    public void HangOnWall(bool isOnWall) => rim.Active = heart.Active = isOnWall;

    /// <param name="peril">0 for none, up to 1.</param>
    /// <param name="beat">0 to 1: how far the heart swells in this moment.</param>
    public void Warn(float peril, float beat)
    {
        heart.Active = peril > 0;
        heart.LocalScale = new Vector3(new Vector2(1 + HeartSwells * beat), 1);
        fillImage.Colour = Colour.Between(Blood, Bright, peril * beat);
    }

    public void ShowValue(bool isShown) => hpValueText.Host.Active = isShown;
}
