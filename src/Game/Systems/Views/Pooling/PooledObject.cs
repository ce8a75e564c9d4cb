using System.Numerics;
using SceneEngine;

namespace Systems;

/// <summary>Remembers from which pool its object came, and in what size.</summary>
public sealed class PooledObject(ZeltPool pool, Vector3 scale) : Script
{
    public ZeltPool Pool => pool;

    public Vector3 Scale => scale;

    public bool IsInPool { get; internal set; }
}
