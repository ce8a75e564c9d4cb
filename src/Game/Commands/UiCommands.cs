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

/// <summary>To the world: hide the first window of this type. To the window itself: go, whatever the type says.</summary>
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
public struct UIGroupCommand : IGlobalCommand
{
    public bool Show;
    public int UIGroup;
    public Action? OnLoadUI;
}

public struct ShowUIAndHideOthersCommand : IGlobalCommand;

public struct HideAllUIExceptCommand : IGlobalCommand;

/// <summary>The main canvas is there, so windows can be shown.</summary>
public struct CanvasReadyCommand : IGlobalCommand;

/// <summary>A panel has just been fitted to the safe area of the screen.</summary>
public struct SaveAreaUpdatedCommand : IGlobalCommand;
