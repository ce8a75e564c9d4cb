using ZeltFramework.Core;

namespace Commands;

[Documentation("Application", "The game's window has gained or lost the focus")]
public struct ApplicationFocusChangedCommand : IGlobalCommand
{
    public bool HasFocus;
}

[Documentation("Application", "Global", "The game's window was minimised or restored")]
public struct ApplicationPauseChangedCommand : IGlobalCommand
{
    public bool IsPaused;
}
