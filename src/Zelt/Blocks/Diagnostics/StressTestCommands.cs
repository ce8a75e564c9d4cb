using ZeltFramework.Core;

namespace Commands;

public struct StressTestGlobalCommand : IGlobalCommand
{
    public bool Param;
}

public struct StressTestLocalCommand : ICommand
{
    public bool Param;
}
