using SceneEngine;

namespace Systems;

/// <summary>Remembers the pool of its object.</summary>
public sealed class PooledObject(ZeltPool pool) : ReusableObject
{
    public ZeltPool Pool => pool;

    public bool IsInPool { get; internal set; }
}
