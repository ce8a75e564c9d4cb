using System.Numerics;
using ZeltFramework.Core;

namespace Commands;

[Documentation("Weapon", "Every laser draws its line anew")]
public struct RedrawLaserCommand : IGlobalCommand;

[Documentation("FX", "Draws a line of light between two places")]
public struct RedrawLineCommand : ICommand
{
    public Vector3 StartPosition;
    public Vector3 EndPosition;
    public int VisualStyleId;
    public float Strength;
}

[Documentation("FX", "Lets a line of light appear, or fade")]
public struct ShowLineFxCommand : ICommand
{
    public bool Show;
    public int VisualStyleId;
}
