using Components;
using Helpers;
using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <summary>What a world tells its <see cref="IReactEntity"/> listeners.</summary>
public readonly record struct RegisterEntity(Entity Entity, bool IsAdded);

public partial class World
{
    private readonly ZeltList<IReactEntity> reactEntities = new(32);

    // The slots that the filters look at when the frame ends, each once.
    private readonly ZeltList<int> dirtyEntities = new(32);

    // What came and went in this frame; the other list is the one that the listeners are told just now.
    private ZeltList<RegisterEntity> registerEntity = new(32);
    private ZeltList<RegisterEntity> announcedEntities = new(32);

    public void RegisterEntity(Entity entity, bool isAdded)
    {
        if (isAdded)
            ProcessAddedEntity(entity);
        else
            ProcessRemovedEntity(entity);
    }

    /// <summary>
    /// Starts the entity: its components get Init; its systems are bound, all of them before the first gets InitSystem; then the
    /// components get AfterInit and the systems AfterEntityInit, and the systems enter the world's loop.
    /// </summary>
    public void ProcessAddedEntity(Entity entity)
    {
        entity.IsDisposed = false;
        registerEntity.Add(new RegisterEntity(entity, true));

        // Every step works on a copy of what it begins with: a hook may add and remove components and systems, and those that
        // it adds get at once what the others have had.
        entity.Stage = EntityStage.InitsComponents;
        InitComponents(entity);

        for (var i = 0; i < entity.Systems.Count; i++)
            TypesMap.BindSystem(ref entity.Systems[i]);

        entity.Stage = EntityStage.InitsSystems;
        InitSystems(entity);

        // A hook may even have disposed the entity.
        if (entity.IsDisposed)
        {
            entity.Stage = EntityStage.Waiting;
            return;
        }

        var systems = CopyOf(entity.Systems);
        entity.Stage = EntityStage.Inited;
        AfterInitComponents(entity);
        RegisterSystems(systems);
        systems.Release();
        RegisterDirtyEntity(entity.Index);
    }

    /// <summary>Ends what <see cref="Entity.Dispose"/> began. The slot is free again after two more ends of a frame.</summary>
    public void ProcessRemovedEntity(Entity entity)
    {
        if (!entity.IsDirty)
            dirtyEntities.Add(entity.Index);

        entity.Stage = EntityStage.Waiting;
        entity.IsAlive = false;
        entity.IsPaused = false;
        entity.IsDirty = false;
        registerEntity.Add(new RegisterEntity(entity, false));
    }

    /// <summary>Has the filters look at the entity when the frame ends.</summary>
    public void RegisterDirtyEntity(int index)
    {
        var entity = Entities[index];
        if (entity.IsDirty || !entity.IsInited)
            return;

        entity.IsDirty = true;
        dirtyEntities.Add(index);
    }

    /// <summary>The end of a frame: tells the listeners who came and went, then brings the filters up to date.</summary>
    public void ProcessDirtyEntities()
    {
        while (tofreeIndicesForStandartEntities.TryPop(out var index))
            freeIndicesForStandartEntities.Push(index);

        try
        {
            AnnounceEntities();
        }
        finally
        {
            // A listener that throws must not hear the same again in every frame, nor keep slots and filters as they are.
            UpdateEntitiesFilters();
            FreeSlots();
        }
    }

    /// <summary>A listener that is added twice hears everything twice.</summary>
    public void AddEntityListener(IReactEntity reactEntity, bool add)
    {
        if (add)
            reactEntities.Add(reactEntity);
        else
            reactEntities.Remove(reactEntity);
    }

    public void AdditionalProcessing(IComponent component, Entity owner, bool add) => LinkActor(component, owner, add);

    public void AdditionalProcessing(ISystem system, Entity owner, bool add) => LinkActor(system, owner, add);

    private static void LinkActor(object target, Entity owner, bool add)
    {
        if (target is IHaveActor haveActor)
            haveActor.Actor = add && owner.TryGetComponent(out ActorProviderComponent? provider) ? provider.Actor : null;
    }

    private void InitComponents(Entity entity)
    {
        var components = entity.GetComponentsOfTypePooled<IComponent>();
        for (var i = 0; i < components.Count; i++)
        {
            var component = components.Items[i];
            if (!BelongsTo(component, entity))
                continue;

            AdditionalProcessing(component, entity, true);
            Hook.Call(component, static component => component.Init());
            if (component is IWorldSingleComponent && component.IsAlive)
                AddSingleWorldComponent(component, true);
        }

        components.Release();
    }

    private void InitSystems(Entity entity)
    {
        var systems = CopyOf(entity.Systems);
        for (var i = 0; i < systems.Count; i++)
        {
            var system = systems.Items[i];
            if (system.IsDisposed)
                continue;

            AdditionalProcessing(system, entity, true);
            Hook.Call(system, static system => system.InitSystem());
        }

        systems.Release();
    }

    private static void AfterInitComponents(Entity entity)
    {
        var components = entity.GetComponentsOfTypePooled<IComponent>();
        for (var i = 0; i < components.Count; i++)
        {
            if (BelongsTo(components.Items[i], entity))
                Hook.Call(components.Items[i], static component => component.AfterInit());
        }

        components.Release();
    }

    private void RegisterSystems(in ZeltPooledArray<ISystem> systems)
    {
        for (var i = 0; i < systems.Count; i++)
        {
            var system = systems.Items[i];
            if (!system.IsDisposed && system is IAfterEntityInit afterEntityInit)
                Hook.Call(afterEntityInit, static system => system.AfterEntityInit());
            if (!system.IsDisposed)
                RegisterSystem(system);
        }
    }

    private static bool BelongsTo(IComponent component, Entity entity) => component.IsAlive && ReferenceEquals(component.Owner, entity);

    private static ZeltPooledArray<ISystem> CopyOf(ZeltList<ISystem> systems)
    {
        var copy = ZeltPooledArray<ISystem>.GetArray(systems.Count);
        foreach (var system in systems)
            copy.Add(system);
        return copy;
    }

    private void FreeSlots()
    {
        foreach (var (entity, isAdded) in announcedEntities)
        {
            if (!isAdded)
                tofreeIndicesForStandartEntities.Push(entity.Index);
        }

        announcedEntities.Clear();
    }

    // A listener that adds or removes entities is told of these at the end of the next frame.
    private void AnnounceEntities()
    {
        (announcedEntities, registerEntity) = (registerEntity, announcedEntities);
        var listeners = reactEntities.Count;
        foreach (var (entity, isAdded) in announcedEntities)
        {
            for (var i = 0; i < listeners && i < reactEntities.Count; i++)
                reactEntities.Data[i].EntityReact(entity, isAdded);
        }
    }
}
