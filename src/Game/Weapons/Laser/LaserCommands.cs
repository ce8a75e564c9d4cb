using System.Numerics;
using ZeltFramework.Core;

namespace Commands;

[Documentation("Weapon", "Redraws the beams of all lasers at once")]
public struct RedrawLaserCommand : IGlobalCommand;

[Documentation("FX", "Draws a line of light between two places")]
public struct RedrawLineCommand : ICommand
{
    public Vector3 StartPosition;
    public Vector3 EndPosition;
    public int VisualStyleId;
}

[Documentation("FX", "Shows or hides a line of light")]
public struct ShowLineFxCommand : ICommand
{
    public bool Show;
    public int VisualStyleId;
}
