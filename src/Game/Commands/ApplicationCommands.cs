using ZeltFramework.Core;

namespace Commands;

public struct ApplicationFocusChangedCommand : IGlobalCommand
{
    public bool HasFocus;
}

public struct ApplicationPauseChangedCommand : IGlobalCommand
{
    public bool IsPaused;
}

public struct StressTestGlobalCommand : IGlobalCommand
{
    public bool Param;
}

public struct StressTestLocalCommand : ICommand
{
    public bool Param;
}
