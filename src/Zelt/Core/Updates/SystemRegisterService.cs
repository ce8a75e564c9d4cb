namespace ZeltFramework.Core;

/// <summary>
/// Enters systems into the update loop and the entity listeners of their owner's world, and takes them out. Binding a system to
/// its commands comes earlier, with its entity's initialisation; unbinding is part of leaving.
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
        if (system is IRegisterUpdatable updatable)
            world.RegisterUpdatable(updatable, false);
        if (system is IReactEntity reactEntity)
            world.AddEntityListener(reactEntity, false);

        UnRegisterAdditionalSystems(system);
        world.AdditionalProcessing(system, system.Owner, false);
        TypesMap.UnBindSystem(system);
    }

    /// <summary>For lists that a game keeps beside the world's own.</summary>
    protected virtual void RegisterAdditionalSystems(ISystem system)
    {
    }

    /// <inheritdoc cref="RegisterAdditionalSystems"/>
    protected virtual void UnRegisterAdditionalSystems(ISystem system)
    {
    }
}
