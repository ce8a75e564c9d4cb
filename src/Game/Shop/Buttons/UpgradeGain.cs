using System.Globalization;
using SceneEngine;
using ZeltFramework.Engine.Helpers;

namespace Components;

/// <summary>Says how much the next upgrade adds to a number. At the highest level, the number itself is seen in its place.</summary>
public sealed class UpgradeGain : Script
{
    [Stored] private Label? number = null;

    public void Show(float gain)
    {
        if (number is not null)
            number.Alpha = gain > 0 ? 0 : 1;
        Host.Get<Label>()!.Text = gain switch
        {
            <= 0 => "",
            < 1 => "+" + gain.ToString("0.##", CultureInfo.InvariantCulture),
            _ => "+" + ValueConverter.FloatToRoundedString(gain),
        };
    }
}
