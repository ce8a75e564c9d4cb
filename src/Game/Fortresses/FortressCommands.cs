using ZeltFramework.Core;

namespace Commands;

/// <summary>Tells a fortress that the tower stands still before it from now on.</summary>
public struct HoldsTowerCommand : ICommand;
