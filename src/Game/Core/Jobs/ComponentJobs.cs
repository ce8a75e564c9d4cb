using ZeltFramework.Core;

/// <summary>Waits until the entity has the component.</summary>
public struct WaitFor<T>(Entity entity) : IZeltJob where T : class, IComponent
{
    public Entity Entity = entity;

    public readonly void Run()
    {
    }

    public readonly bool IsComplete() => Entity.ContainsMask<T>();
}

/// <summary>Waits until the entity has the component no more.</summary>
public struct WaitRemove<T>(Entity entity) : IZeltJob where T : class, IComponent
{
    public Entity Entity = entity;

    public readonly void Run()
    {
    }

    public readonly bool IsComplete() => !Entity.ContainsMask<T>();
}
