using System.Numerics;
using ZeltFramework.Core;

namespace Commands;

[Documentation("FX", "Places the effect at a point of the world")]
public struct SpawnFXToCoordCommand : IGlobalCommand
{
    public int FXId;
    public Vector3 Coord;
}
