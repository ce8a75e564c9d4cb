using Helpers;

namespace ZeltFramework.Core;

/// <summary>Moving entities from one world to another.</summary>
public partial class World
{
    /// <summary>
    /// Moves the entity here with its components and systems; whoever remembers it still has it. A dead one stays where it is.
    /// </summary>
    public void MigrateEntityToWorld(Entity entity)
    {
        var source = entity.World;
        if (source == this || !entity.IsOpen)
            return;

        if (entity.IsInited)
            LeaveWorld(entity);
        // A farewell to the old world may have been one for good.
        if (!entity.IsOpen)
            return;

        // The entity changes places with the one that stood in its new slot, and that one leaves the old world as removed. So the
        // old slot is freed and the old world's filters drop it.
        var other = GetEntityFromPool();
        var components = entity.GetComponentsOfTypePooled<BaseComponent>();
        var oldIndex = entity.Index;
        PutIntoSlot(entity, other.Index);
        source.PutIntoSlot(other, oldIndex);
        (other.IsDirty, entity.IsDirty) = (entity.IsDirty, false);
        other.Dispose();

        for (var i = 0; i < components.Count; i++)
        {
            var component = components.Items[i];
            var provider = component.Provider!;
            provider.RegisterComponent(oldIndex, false);
            provider.EmptySlot(oldIndex);
            component.Provider = GetComponentProvider(provider.TypeIndexProvider);
            component.Provider.SetIComponent(entity.Index, component);
        }

        // A system that joins in a component's start belongs to this world from the first.
        var systems = entity.CopySystems();
        for (var i = 0; i < components.Count; i++)
            components.Items[i].Provider!.RegisterComponent(entity.Index, true);
        components.Release();

        if (entity.IsInited)
            EnterWorld(entity, systems);
        systems.Release();

        RegisterDirtyEntity(entity.Index);
        registerEntity.Add(new RegisterEntity(entity, true));
    }

    /// <summary>Disposes the entity and gives its snapshot.</summary>
    public EntityResolver TakeEntityFromWorld(Entity entity)
    {
        var snapshot = EntityResolver.GetEntityResolver(entity);
        entity.Dispose();
        return snapshot;
    }

    /// <summary>An entity that isn't here is reported and gives an empty snapshot.</summary>
    public EntityResolver TakeEntityFromWorld(Guid guid)
    {
        if (TryGetEntityByID(guid, out var entity) && entity.IsAlive())
            return TakeEntityFromWorld(entity);

        ZeltDebug.LogError($"we dont have needed entity {guid}");
        return default;
    }

    public static Entity MirgrateEntity(Entity entity, World from, World to)
    {
        to.MigrateEntityToWorld(entity);
        return entity;
    }

    /// <summary>Rebuilds the entity in the other world, as a new one with the same GUID; null when it isn't there.</summary>
    public static Entity? MirgrateEntity(Guid entity, World from, World to)
    {
        var snapshot = from.TakeEntityFromWorld(entity);
        return snapshot.Guid == default ? null : EntitySerializeExtentions.GetEntityFromResolver(snapshot, to.Index);
    }

    private void PutIntoSlot(Entity entity, int index)
    {
        entity.World = this;
        entity.Index = index;
        Entities[index] = entity;
    }

    private static void LeaveWorld(Entity entity)
    {
        foreach (var component in entity.Components.Items)
        {
            if (component is IBeforeMigrationToWorld migrating)
                Hook.Call(migrating, static component => component.BeforeMigration());
        }

        entity.ForEachSystem(static system => (system as IBeforeMigrationToWorld)?.BeforeMigration());
        foreach (var system in entity.Systems)
            entity.World.UnRegisterSystem(system);
    }

    private static void EnterWorld(Entity entity, in ZeltPooledArray<ISystem> systems)
    {
        foreach (var component in entity.Components.Items)
        {
            if (component is IAfterMigrationToWorld migrating)
                Hook.Call(migrating, static component => component.AfterMigration());
        }

        Entity.ForEach(systems, static system =>
        {
            (system as IAfterMigrationToWorld)?.AfterMigration();
            // Leaving the old world took the actor from the system.
            system.Owner.World.AdditionalProcessing(system, system.Owner, true);
            Entity.BindSystem(system);
            system.Owner.World.RegisterSystem(system);
        });
    }
}
