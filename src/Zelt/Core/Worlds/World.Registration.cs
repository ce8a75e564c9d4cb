using Components;
using Helpers;
using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <summary>What a world tells its <see cref="IReactEntity"/> listeners.</summary>
public readonly record struct RegisterEntity(Entity Entity, bool IsAdded);

public partial class World
{
    private readonly ZeltList<IReactEntity> reactEntities = new(32);

    private int listenersToTell;
    private int listenersTold;

    // The slots that the filters look at when the frame ends, each once.
    private readonly ZeltList<int> dirtyEntities = new(32);

    // What came and went in this frame; the other list is the one that the listeners are told just now.
    private ZeltList<RegisterEntity> registerEntity = new(32);
    private ZeltList<RegisterEntity> announcedEntities = new(32);

    /// <summary>The same as the entity's <see cref="Entity.Init"/> and <see cref="Entity.Dispose"/>.</summary>
    public void RegisterEntity(Entity entity, bool isAdded)
    {
        if (isAdded)
            ProcessAddedEntity(entity);
        else
            entity.Dispose();
    }

    /// <summary>
    /// Starts the entity: its components get Init; its systems are bound, all of them before the first gets InitSystem; then the
    /// components get AfterInit and the systems AfterEntityInit, and the systems enter the world's loop.
    /// </summary>
    public void ProcessAddedEntity(Entity entity)
    {
        if (!entity.IsOpen || entity.Stage != EntityStage.Waiting)
            return;

        registerEntity.Add(new RegisterEntity(entity, true));

        // A hook may add and remove components and systems, and those that it adds get at once what the others have had.
        entity.Stage = EntityStage.InitsComponents;
        foreach (var component in entity.Components.Items)
            component.Provider!.Init(component);

        entity.Stage = EntityStage.BindsSystems;
        entity.ForEachSystem(Entity.BindSystem);

        entity.Stage = EntityStage.InitsSystems;
        entity.ForEachSystem(Entity.InitSystem);

        // It may even have disposed the entity.
        if (!entity.IsOpen)
        {
            entity.Stage = EntityStage.Waiting;
            return;
        }

        var systems = entity.CopySystems();
        entity.Stage = EntityStage.Inited;
        if (entity.IsPaused)
            entity.Pause();
        foreach (var component in entity.Components.Items)
            ComponentProvider.AfterInit(component);
        RegisterSystems(systems);
        systems.Release();
        RegisterDirtyEntity(entity.Index);
    }

    /// <summary>Ends what <see cref="Entity.Dispose"/> began. The slot is free again after two more ends of a frame.</summary>
    internal void ProcessRemovedEntity(Entity entity)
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
        if (entity.IsDirty)
            return;

        entity.IsDirty = true;
        dirtyEntities.Add(index);
    }

    /// <summary>The end of a frame: tells the listeners who came and went, then brings the filters up to date.</summary>
    public void ProcessDirtyEntities()
    {
        while (tofreeIndicesForStandartEntities.TryPop(out var index))
            freeIndicesForStandartEntities.Push(index);

        AnnounceEntities();
        UpdateEntitiesFilters();
        FreeSlots();
    }

    /// <summary>A listener that is added twice hears everything twice.</summary>
    public void AddEntityListener(IReactEntity reactEntity, bool add)
    {
        if (add)
        {
            reactEntities.Add(reactEntity);
            return;
        }

        var place = reactEntities.IndexOf(reactEntity);
        if (place < 0)
            return;

        // Those behind it move up, also while all of them are being told of an entity.
        reactEntities.RemoveAt(place);
        if (place < listenersToTell)
            listenersToTell--;
        if (place < listenersTold)
            listenersTold--;
    }

    public void AdditionalProcessing(IComponent component, Entity owner, bool add) => LinkActor(component, owner, add);

    public void AdditionalProcessing(ISystem system, Entity owner, bool add) => LinkActor(system, owner, add);

    private static void LinkActor(object target, Entity owner, bool add)
    {
        if (target is IHaveActor haveActor)
            haveActor.Actor = add && owner.TryGetComponent(out ActorProviderComponent? provider) ? provider.Actor : null;
    }

    private static void RegisterSystems(in ZeltPooledArray<ISystem> systems)
    {
        for (var i = 0; i < systems.Count; i++)
        {
            var system = systems.Items[i];
            if (!system.IsDisposed && system is IAfterEntityInit afterEntityInit)
                Hook.Call(afterEntityInit, static system => system.AfterEntityInit());
            if (!system.IsDisposed)
                Hook.Call(system, static system => system.Owner.World.RegisterSystem(system));
        }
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
        listenersToTell = reactEntities.Count;
        foreach (var (entity, isAdded) in announcedEntities)
        {
            for (listenersTold = 0; listenersTold < listenersToTell;)
            {
                var listener = reactEntities[listenersTold++];
                try
                {
                    listener.EntityReact(entity, isAdded);
                }
                catch (Exception exception)
                {
                    Hook.Report(listener, exception);
                }
            }
        }

        listenersToTell = 0;
    }
}
