using ZeltFramework.Core;

namespace Commands;

/// <summary>
/// To the world: show a window of this type. To the window itself: you are shown. A window that is already there is used again
/// unless <see cref="MultyView"/> is set.
/// </summary>
public struct ShowUICommand : IGlobalCommand
{
    public int UIViewType;
    public Action<Entity>? OnUILoad;
    public bool MultyView;
}

/// <remarks>A world hides its first window of this type. A window that gets the command itself goes, whatever the type says.</remarks>
[Documentation("UI", "Visual", "Hides a window")]
public struct HideUICommand : IGlobalCommand
{
    public int UIViewType;
}

public struct ShowUIOnAdditionalCommand : IGlobalCommand
{
    public int AdditionalCanvasID;
    public int UIViewType;
    public Action<Entity>? OnUILoad;
    public bool MultyView;
}

/// <summary>Shows a group of windows and hides all others, or hides the group.</summary>
[Documentation("UI", "Команда которая отвечает за показ или скрытие группы UI")]
public struct UIGroupCommand : IGlobalCommand
{
    public bool Show;
    public int UIGroup;
    public Action? OnLoadUI;
}

[Documentation("UI", "Visual", "Shows one window and hides all others")]
public struct ShowUIAndHideOthersCommand : IGlobalCommand;

[Documentation("UI", "Visual", "Hides all windows but one")]
public struct HideAllUIExceptCommand : IGlobalCommand;

/// <summary>The main canvas is there, so windows can be shown.</summary>
public struct CanvasReadyCommand : IGlobalCommand;

[Documentation("UI", "A panel has just been fitted to the safe area of the screen")]
public struct SaveAreaUpdatedCommand : IGlobalCommand;

/// <summary>What the system that owns the windows hears.</summary>
public interface IUISystem : IReactGlobalCommand<ShowUICommand>, IReactGlobalCommand<HideUICommand>,
    IReactGlobalCommand<UIGroupCommand>, IReactGlobalCommand<CanvasReadyCommand>;
