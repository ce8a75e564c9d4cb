namespace ZeltFramework.Core;

public partial class World
{
    private readonly SystemRegisterService systemRegisterService = new();

    /// <summary>A new system, by the hash of its type's name; null when there is no such type.</summary>
    public ISystem? GetSystemFromPool(int index) => TypesMap.GetSystemFromFactory(index);

    /// <summary>Does nothing: creating a new system is cheaper than resetting a used one.</summary>
    public void ReturnSystemToPool(int index, ISystem system)
    {
    }

    /// <summary>Adds the system to the world's update loop and entity listeners. It must be bound and initialised already.</summary>
    public void RegisterSystem<T>(T system) where T : ISystem
    {
        systemRegisterService.RegisterSystem(system);
        // If the world has started already, the system's start is called right here and may dispose the system.
        if (system.IsDisposed)
            UnRegisterSystem(system);
    }

    public void UnRegisterSystem(ISystem system) => systemRegisterService.UnRegisterSystem(system);

    public void RegisterUpdatable<T>(T registerUpdatable, bool add) where T : IRegisterUpdatable =>
        GlobalUpdateSystem.Register(registerUpdatable, add);
}
