using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

public partial class Entity
{
    /// <summary>
    /// Gives the entity a system, which starts at once when the entity has. False when it has a system of the same type already, when it
    /// is dead, or when the system has left again in its own start. A system whose start fails doesn't stay.
    /// </summary>
    public bool AddZeltSystem<T>(T system) where T : ISystem
    {
        system.Owner = this;
        if (!IsOpen)
            return false;

        var type = system.GetTypeHashCode;
        foreach (var present in Systems)
        {
            if (present.GetTypeHashCode == type)
                return false;
        }

        Systems.Add(system);
        try
        {
            StartSystem(system);
        }
        catch
        {
            RemoveZeltSystem(system);
            throw;
        }

        return !system.IsDisposed;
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

    /// <summary>A system that can't be bound leaves: without all of its members and commands it would only fail again and again.</summary>
    internal static void BindSystem(ISystem system)
    {
        try
        {
            TypesMap.BindSystem(ref system);
        }
        catch
        {
            system.Owner.RemoveZeltSystem(system);
            throw;
        }

        // A component that joined for it may have sent it away.
        if (system.IsDisposed)
            TypesMap.UnBindSystem(system);
    }

    internal static void InitSystem(ISystem system)
    {
        system.Owner.World.AdditionalProcessing(system, system.Owner, true);
        system.InitSystem();
    }

    /// <summary>Takes the system as far as the entity has come: the entity's start does the rest for all systems together.</summary>
    private void StartSystem(ISystem system)
    {
        if (Stage >= EntityStage.BindsSystems)
            BindSystem(system);
        if (Stage >= EntityStage.InitsSystems && !system.IsDisposed)
            InitSystem(system);
        if (!IsInited || system.IsDisposed)
            return;

        World.RegisterSystem(system);
        if (!system.IsDisposed)
            (system as IAfterEntityInit)?.AfterEntityInit();
    }
}
