using SceneEngine;
using ZeltFramework.Engine.Helpers;

namespace Components;

/// <summary>Says how much the next upgrade adds to the number beside it. At the highest level it is empty.</summary>
public sealed class UpgradeGain : Script
{
    public void Show(float gain) => Host.Get<Label>()!.Text = gain > 0 ? "+" + ValueConverter.FloatToRoundedString(gain) : "";
}
