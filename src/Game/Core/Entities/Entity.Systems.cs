using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

public partial class Entity
{
    /// <summary>
    /// Gives the entity a system, which starts at once when the entity has. False when it has a system of the same type already.
    /// </summary>
    public bool AddZeltSystem<T>(T system) where T : ISystem
    {
        system.Owner = this;
        var type = system.GetTypeHashCode;
        foreach (var present in Systems)
        {
            if (present.GetTypeHashCode == type)
                return false;
        }

        if (Stage >= EntityStage.InitsSystems)
        {
            World.AdditionalProcessing(system, this, true);
            TypesMap.BindSystem(ref system);
            system.InitSystem();
        }

        // While the entity starts, its world does the rest for all systems together.
        if (IsInited)
        {
            World.RegisterSystem(system);
            (system as IAfterEntityInit)?.AfterEntityInit();
        }

        Systems.Add(system);
        return true;
    }

    /// <summary>
    /// Disposes the system and takes it off the entity. True when other systems remain; the last of them then has its place.
    /// </summary>
    public bool RemoveZeltSystem(ISystem system)
    {
        if (!system.IsDisposed)
            Hook.Call(system, static system => system.Dispose());
        system.IsDisposed = true;

        World.UnRegisterSystem(system);
        return Systems.RemoveSwap(system);
    }

    public bool RemoveZeltSystem<T>() where T : class => TryGetSystem<T>(out var system) && RemoveZeltSystem((ISystem)system);

    /// <summary>The first system that is a T, which may be an interface; null when there is none.</summary>
    public T? GetSystem<T>() where T : class
    {
        foreach (var system in Systems)
        {
            if (system is T typed)
                return typed;
        }

        return null;
    }

    public T? GetSystemTypeOf<T>() where T : class => GetSystem<T>();

    public bool TryGetSystem<T>([NotNullWhen(true)] out T? system) where T : class => (system = GetSystem<T>()) is not null;
}
