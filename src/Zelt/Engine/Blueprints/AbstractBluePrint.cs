using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>The asset that holds one T.</summary>
public abstract class AbstractBluePrint<T> : Asset
{
    [Stored] protected T data = default!;

    public abstract T GetData { get; }
}
