namespace ZeltFramework.Core;

/// <summary>
/// Adds systems to the update loop and the entity listeners of their owner's world, and removes them. Systems
/// are bound to their commands before that, when their entity starts; removing a system also unbinds it.
/// </summary>
public class SystemRegisterService : IRegisterService
{
    public void RegisterSystem<T>(T system) where T : ISystem
    {
        var world = system.Owner.World;
        if (system is IRegisterUpdatable updatable)
            world.RegisterUpdatable(updatable, true);
        if (system is IReactEntity reactEntity)
            world.AddEntityListener(reactEntity, true);

        RegisterAdditionalSystems(system);
    }

    public void UnRegisterSystem<T>(T system) where T : ISystem
    {
        var world = system.Owner.World;
        // Systems join the loop when their entity has started. The loop applies removals last, so one that is asked for before that would
        // take out a system that comes back.
        if (system is IRegisterUpdatable updatable && system.Owner is not { IsOpen: true, IsInited: false })
            world.RegisterUpdatable(updatable, false);
        if (system is IReactEntity reactEntity)
            world.AddEntityListener(reactEntity, false);

        UnRegisterAdditionalSystems(system);
        world.AdditionalProcessing(system, system.Owner, false);
        TypesMap.UnBindSystem(system);
    }

    /// <summary>Adds the system to the lists that only your game has.</summary>
    protected virtual void RegisterAdditionalSystems(ISystem system)
    {
    }

    /// <summary>Removes the system from the lists that only your game has.</summary>
    protected virtual void UnRegisterAdditionalSystems(ISystem system)
    {
    }
}
