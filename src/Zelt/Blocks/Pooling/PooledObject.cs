using SceneEngine;

namespace Systems;

/// <summary>Remembers from which pool its object came.</summary>
public sealed class PooledObject(ZeltPool pool) : ReusableObject
{
    public ZeltPool Pool => pool;

    public bool IsInPool { get; internal set; }
}
