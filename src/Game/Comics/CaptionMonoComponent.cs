using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The paper under a comic's words: it grows with them, away from its pivot.</summary>
public sealed class CaptionMonoComponent : Script
{
    /// <summary>The words. The paper keeps the margins that it has around their rectangle.</summary>
    [Stored] private Label text = null!;

    public void Say(string words)
    {
        text.Text = words;
        Fit();
    }

    protected override void Awake() => Fit();

    private void Fit()
    {
        var needed = new Vector2(text.WidthIn(float.PositiveInfinity), text.Size * (1 + text.Text.Count('\n')));
        Host.Get<CanvasRect>()!.Size += needed - text.Host.Get<CanvasRect>()!.Size;
    }
}
