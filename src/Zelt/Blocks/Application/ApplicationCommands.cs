using ZeltFramework.Core;

namespace Commands;

[Documentation("Application", "The player has turned to the game's window, or away from it")]
public struct ApplicationFocusChangedCommand : IGlobalCommand
{
    public bool HasFocus;
}

[Documentation("Application", "Global", "The system has stopped the game, or lets it go on")]
public struct ApplicationPauseChangedCommand : IGlobalCommand
{
    public bool IsPaused;
}
