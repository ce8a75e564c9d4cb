using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The parts that the pause window and the settings window share.</summary>
public abstract class BaseOptionsMonoComponent : Script
{
    [Stored] private TogglePointMonoComponent soundIconToggle = null!;
    [Stored] private ToggleButtonMonoComponent soundButton = null!;
    [Stored] private Button privacyPolicyButton = null!;
    [Stored] private Button supportButton = null!;
    [Stored] private Button closeButton = null!;
    [Stored] private CanvasRect panel = null!;

    /// <summary>The row with the buttons for support and privacy policy.</summary>
    [Stored] private CanvasRect links = null!;

    public TogglePointMonoComponent SoundIconToggle => soundIconToggle;

    public ToggleButtonMonoComponent SoundButton => soundButton;

    public Button PrivacyPolicyButton => privacyPolicyButton;

    public Button SupportButton => supportButton;

    public Button CloseButton => closeButton;

    /// <summary>Hides a button that has no page to lead to. If both are hidden, the panel is lower by the height of their row.</summary>
    public void ShowLinks(bool hasSupport, bool hasPrivacyPolicy)
    {
        supportButton.Host.Active = hasSupport;
        privacyPolicyButton.Host.Active = hasPrivacyPolicy;
        var hasAny = hasSupport || hasPrivacyPolicy;
        if (hasAny == links.Host.Active)
            return;

        links.Host.Active = hasAny;
        panel.Size += new Vector2(0, hasAny ? links.Size.Y : -links.Size.Y);
    }
}

public sealed class PauseWindowMonoComponent : BaseOptionsMonoComponent
{
    [Stored] private Button endBattleButton = null!;

    public Button EndBattleButton => endBattleButton;
}

public sealed class SettingsWindowMonoComponent : BaseOptionsMonoComponent
{
    [Stored] private TouchScreen outside = null!;

    /// <summary>All around the panel.</summary>
    public TouchScreen Outside => outside;
}

public sealed class ToggleButtonMonoComponent : Script
{
    [Stored] private Button button = null!;

    public Button Button => button;
}
