using ZeltFramework.Core;

[Documentation("Job", "Zelt", "Waits until the entity has the component")]
public struct WaitFor<T>(Entity entity) : IZeltJob where T : class, IComponent
{
    public Entity Entity = entity;

    public readonly void Run()
    {
    }

    public readonly bool IsComplete() => Entity.ContainsMask<T>();
}

[Documentation("Job", "Zelt", "Waits until the entity no longer has the component")]
public struct WaitRemove<T>(Entity entity) : IZeltJob where T : class, IComponent
{
    public Entity Entity = entity;

    public readonly void Run()
    {
    }

    public readonly bool IsComplete() => !Entity.ContainsMask<T>();
}
