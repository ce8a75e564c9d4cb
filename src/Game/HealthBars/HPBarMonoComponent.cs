using SceneEngine;
using ZeltFramework.Engine.Helpers;

namespace Components;

/// <summary>A health bar above an entity.</summary>
public sealed class HPBarMonoComponent : Script
{
    [Stored] private Image fillImage = null!;
    [Stored] private Label hpValueText = null!;

    /// <param name="amount">0 to 1.</param>
    public void SetFillAmount(float amount) => fillImage.Fill = amount;

    /// <summary>Whoever has a bar is alive, so it never tells 0.</summary>
    public void SetValue(float value) => hpValueText.Text = ValueConverter.FloatToRoundedString(Math.Max(value, 1));

    public void ShowValue(bool isShown) => hpValueText.Host.Active = isShown;
}
