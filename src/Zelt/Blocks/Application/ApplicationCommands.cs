using ZeltFramework.Core;

namespace Commands;

[Documentation("Application", "The game's window has gained or lost the focus")]
public struct ApplicationFocusChangedCommand : IGlobalCommand
{
    public bool HasFocus;
}

[Documentation("Application", "Global", "The operating system has paused or resumed the game")]
public struct ApplicationPauseChangedCommand : IGlobalCommand
{
    public bool IsPaused;
}
