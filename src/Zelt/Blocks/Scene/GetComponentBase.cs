using SceneEngine;

namespace Components;

/// <summary>Finds another script on the same object and remembers it.</summary>
public abstract class GetComponentBase<T> : Script where T : class
{
    private T? component;

    public T? Get() => component ??= Host.Get<T>();
}
