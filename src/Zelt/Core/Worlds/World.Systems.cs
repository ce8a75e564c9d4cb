namespace ZeltFramework.Core;

public partial class World
{
    private readonly SystemRegisterService systemRegisterService = new();

    /// <summary>A new system by the hash of its type's name; null when no written system has it.</summary>
    public ISystem? GetSystemFromPool(int index) => TypesMap.GetSystemFromFactory(index);

    /// <summary>Keeps nothing: a new system is cheaper than one that has to forget its last owner.</summary>
    public void ReturnSystemToPool(int index, ISystem system)
    {
    }

    /// <summary>Enters a system that is bound and initialised into the world's loop and entity listeners.</summary>
    public void RegisterSystem<T>(T system) where T : ISystem
    {
        systemRegisterService.RegisterSystem(system);
        // A late comer starts on its way in, and may end there.
        if (system.IsDisposed)
            UnRegisterSystem(system);
    }

    public void UnRegisterSystem(ISystem system) => systemRegisterService.UnRegisterSystem(system);

    public void RegisterUpdatable<T>(T registerUpdatable, bool add) where T : IRegisterUpdatable =>
        GlobalUpdateSystem.Register(registerUpdatable, add);
}
