using SceneEngine;

namespace Components;

/// <summary>What the pause and the settings have in common.</summary>
public abstract class BaseOptionsMonoComponent : Script
{
    [Stored] private TogglePointMonoComponent soundIconToggle = null!;
    [Stored] private ToggleButtonMonoComponent soundButton = null!;
    [Stored] private Button privacyPolicyButton = null!;
    [Stored] private Button supportButton = null!;
    [Stored] private Button closeButton = null!;

    public TogglePointMonoComponent SoundIconToggle => soundIconToggle;

    public ToggleButtonMonoComponent SoundButton => soundButton;

    public Button PrivacyPolicyButton => privacyPolicyButton;

    public Button SupportButton => supportButton;

    public Button CloseButton => closeButton;
}

public sealed class PauseWindowMonoComponent : BaseOptionsMonoComponent
{
    [Stored] private Button endBattleButton = null!;

    public Button EndBattleButton => endBattleButton;
}

public sealed class SettingsWindowMonoComponent : BaseOptionsMonoComponent;

public sealed class ToggleButtonMonoComponent : Script
{
    [Stored] private Button button = null!;

    public Button Button => button;
}
