using System.Globalization;
using SceneEngine;
using ZeltFramework.Engine.Helpers;

namespace Components;

/// <summary>Says how much the next upgrade adds to the number that it changes. At the highest level it is empty.</summary>
public sealed class UpgradeGain : Script
{
    public void Show(float gain) => Host.Get<Label>()!.Text = gain switch
    {
        <= 0 => "",
        < 1 => "+" + gain.ToString("0.##", CultureInfo.InvariantCulture),
        _ => "+" + ValueConverter.FloatToRoundedString(gain),
    };
}
