using System.Globalization;
using SceneEngine;

namespace Components;

/// <summary>Says how much the next upgrade adds. What has been bought jumps out, and makes place for the next one.</summary>
public sealed class UpgradeGain : Script
{
    /// <summary>Whether it says how much stronger something gets, in per cent, and not by how many points.</summary>
    [Stored] private bool isShare = false;

    /// <summary>Shows what has been bought.</summary>
    [Stored] private GainLabel? bought = null;

    private float? shown;

    /// <param name="now">What the upgrades so far have made of it.</param>
    /// <param name="next">What the next one makes of it; the same if there is none.</param>
    public void Show(float now, float next)
    {
        var label = Host.Get<Label>()!;
        if (now > shown)
            bought?.Show(label.Text);
        shown = now;
        label.Text = (next - now) switch
        {
            <= 0 => "",
            _ when isShare => $"+{(next / now - 1) * 100:0}%",
            < 1 and var gain => "+" + gain.ToString("0.##", CultureInfo.InvariantCulture),
            var gain => $"+{gain:0}",
        };
    }
}
