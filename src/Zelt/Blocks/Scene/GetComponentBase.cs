using SceneEngine;

namespace Components;

/// <summary>Finds a script beside itself once, and keeps it.</summary>
public abstract class GetComponentBase<T> : Script where T : class
{
    private T? component;

    public T? Get() => component ??= Host.Get<T>();
}
