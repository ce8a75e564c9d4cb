using System.Globalization;
using SceneEngine;

namespace Components;

/// <summary>Says how much the next upgrade adds to a number.</summary>
public sealed class UpgradeGain : Script
{
    public void Show(float gain) => Host.Get<Label>()!.Text = gain switch
    {
        <= 0 => "",
        < 1 => "+" + gain.ToString("0.##", CultureInfo.InvariantCulture),
        _ => $"+{gain:0}",
    };
}
