using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>An asset that contains a T.</summary>
public abstract class AbstractBluePrint<T> : Asset
{
    [Stored] protected T data = default!;

    public abstract T GetData { get; }
}
