using ZeltFramework.Core;

namespace Commands;

/// <summary>
/// Sent to the world, it shows a window of this type. Sent to a window, it says that the window is
/// now shown. An open window is used again unless <see cref="MultyView"/> is set.
/// </summary>
public struct ShowUICommand : IGlobalCommand
{
    public int UIViewType;
    public Action<Entity>? OnUILoad;
    public bool MultyView;
}

/// <remarks>
/// Sent to the world, it hides the first window of this type. Sent to a window, it hides that window, whatever the type says.
/// </remarks>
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

[Documentation("UI", "Visual", "A request to show one window and hide all others; no system reacts to it")]
public struct ShowUIAndHideOthersCommand : IGlobalCommand;

[Documentation("UI", "Visual", "A request to hide all windows but one; no system reacts to it")]
public struct HideAllUIExceptCommand : IGlobalCommand;

/// <summary>The main canvas is available, so windows can be shown.</summary>
public struct CanvasReadyCommand : IGlobalCommand;

[Documentation("UI", "A panel has just been fitted to the safe area of the screen")]
public struct SaveAreaUpdatedCommand : IGlobalCommand;

/// <summary>The commands that the UI system reacts to.</summary>
public interface IUISystem : IReactGlobalCommand<ShowUICommand>, IReactGlobalCommand<HideUICommand>,
    IReactGlobalCommand<UIGroupCommand>, IReactGlobalCommand<CanvasReadyCommand>;
