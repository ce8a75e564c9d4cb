using System.Numerics;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

public enum MenuButtonState
{
    Active = 0,
    NotActive = 1,
    Locked = 2,
}

/// <summary>A tab of the menu. <see cref="SetVisualStyle"/> sets how it looks, <see cref="SetState"/> whether it takes clicks.</summary>
public sealed class ToggleMenuButtonMonoComponent : Script
{
    [Stored] private MenuSectionIdentifier id = null!;
    [Stored] private CanvasRect mainRect = null!;
    [Stored] private Image background = null!;
    [Stored] private SceneObject activeIcon = null!;
    [Stored] private SceneObject notActiveIcon = null!;
    [Stored] private SceneObject lockedIcon = null!;
    [Stored] private Label label = null!;
    [Stored] private ToggleMenuButtonStyle[] styles = [];

    private Button button = null!;

    /// <summary>Raised with the section's identifier, but never while the tab is locked.</summary>
    public event Action<int>? Clicked;

    public int Id => id.Id;

    public MenuButtonState State { get; private set; }

    public void SetState(MenuButtonState state)
    {
        State = state;
        button.Interactable = state != MenuButtonState.Locked;
    }

    /// <summary>An unknown style changes nothing.</summary>
    public void SetVisualStyle(int styleId)
    {
        foreach (var style in styles)
        {
            if (style.StyleId.Id != styleId)
                continue;

            SetStyle(style);
            return;
        }
    }

    public void SetStyle(ToggleMenuButtonStyle style)
    {
        background.Sprite = style.Background;
        activeIcon.Active = label.Host.Active = style.ActiveIconActive;
        notActiveIcon.Active = style.NotActiveIconActive;
        lockedIcon.Active = style.LockIconActive;
        mainRect.Size = style.ButtonSize;
    }

    protected override void Awake() => button = Host.Get<Button>()!;

    protected override void OnEnable() => button.Clicked += React;

    protected override void OnDisable() => button.Clicked -= React;

    private void React() => Clicked?.Invoke(Id);
}

public struct ToggleMenuButtonStyle
{
    public VisualStyleIdentifier StyleId;
    public Sprite? Background;
    public Vector2 ButtonSize;
    public bool NotActiveIconActive;

    /// <summary>Shows the tab's caption, too.</summary>
    public bool ActiveIconActive;

    public bool LockIconActive;
}
