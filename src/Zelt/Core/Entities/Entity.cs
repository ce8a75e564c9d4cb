using Commands;
using Components;
using Helpers;

namespace ZeltFramework.Core;

/// <summary>
/// One object of the game: a slot of its world with a set of component types and a list of systems. The world keeps the components
/// and gives the slot, and this very object, to another entity some time after the disposal: whoever remembers an entity keeps an
/// <see cref="AliveEntity"/>.
/// </summary>
/// <remarks>
/// Typed equality compares the <see cref="GUID"/>, and so do lists and sets of entities; equality with any object compares the
/// <see cref="ID"/>.
/// </remarks>
public sealed partial class Entity : IEquatable<Entity>
{
    /// <summary>In the order in which they were added, until one is removed: then the last one takes its place.</summary>
    public readonly ZeltList<ISystem> Systems = new(4);

    /// <summary>The type indexes of the entity's components.</summary>
    public readonly ComponentSet Components = new();

    private Guid guid;

    internal Entity(int index, World world, string id)
    {
        World = world;
        Index = index;
        ID = id;
    }

    public World World { get; internal set; }

    /// <summary>Stays the same when the entity is saved, loaded or moved to another world.</summary>
    public Guid GUID
    {
        get
        {
            // Few ask for it, and a new one costs more than the rest of an entity's making.
            if (guid == default)
                guid = Guid.NewGuid();
            return guid;
        }
    }

    /// <summary>The name, for people and templates.</summary>
    public string ID { get; private set; }

    /// <summary>The slot in the world's entities and in each of its component stores.</summary>
    public int Index { get; internal set; }

    /// <summary>Grows each time the slot is handed out.</summary>
    public int Generation { get; internal set; }

    /// <summary>False only for a slot by which the world has grown and that nobody has had yet.</summary>
    public bool IsRegistered => Generation > 0 || Index < World.StartEntitiesCount;

    /// <summary>The components and systems are initialised; what joins now is initialised at once.</summary>
    public bool IsInited => Stage == EntityStage.Inited;

    public bool IsAlive { get; internal set; } = true;

    public bool IsPaused { get; internal set; }

    public bool IsDisposed { get; internal set; }

    /// <summary>
    /// From the day the slot is handed out until the entity begins to say farewell: only then do components and systems join it.
    /// </summary>
    internal bool IsOpen { get; set; }

    /// <summary>The filters look at the entity at the end of this frame.</summary>
    public bool IsDirty { get; internal set; }

    internal EntityStage Stage { get; set; }

    public int WorldId => World.Index;

    /// <summary>The name of the template that the entity was made from.</summary>
    public string ContainerID => this.TryGetComponent(out ActorContainerID? container) ? container.ID : "Container Empty";

    /// <summary>A fresh entity of the default world. Add components and systems, then call <see cref="Init"/>.</summary>
    public static Entity Get(string id) => Get(EntityManager.Default, id);

    public static Entity Get(World world, string id) => world.GetEntityFromPool(id);

    /// <summary>Starts the components and systems, and with them the entity's life in the game. One that died before stays dead.</summary>
    public Entity Init()
    {
        World.ProcessAddedEntity(this);
        return this;
    }

    public void GenerateGuid() => guid = default;

    public void SetGuid(Guid guid) => this.guid = guid;

    public void SetID(string id) => ID = id;

    public AliveEntity GetAliveEntity() => new(this);

    /// <summary>
    /// Updates and commands pass the entity over until <see cref="UnPause"/>. Its systems are told, if need be once they have started. A
    /// dead entity has nothing to pause.
    /// </summary>
    public void Pause()
    {
        if (!IsOpen)
            return;

        IsPaused = true;
        if (IsInited)
            ForEachSystem(static system => (system as IHavePause)?.Pause());
    }

    public void UnPause()
    {
        if (!IsOpen)
            return;

        IsPaused = false;
        if (IsInited)
            ForEachSystem(static system => (system as IHavePause)?.UnPause());
    }

    /// <summary>Puts ready-made components and systems on the entity, in place of its own ones unless additive, and starts it.</summary>
    public void Inject(List<IComponent> components, List<ISystem> systems, bool isAdditive)
    {
        if (!isAdditive && IsOpen)
        {
            IsOpen = false;
            SayFarewell();
            Clean();
            IsOpen = true;
            // In the middle of its start the entity goes on from there.
            if (IsInited)
                Stage = EntityStage.Waiting;
        }

        foreach (var component in components)
            this.AddComponent(component);
        foreach (var system in systems)
            AddZeltSystem(system);

        Init();
    }

    /// <summary>Takes the entity out of the game, and its object out of the scene.</summary>
    public void ZeltDestroy()
    {
        EnginePart();
        Dispose();
    }

    /// <summary>
    /// Takes the entity out of the game: its systems and components leave it at once, and none joins it any more. Filters and listeners
    /// learn of it at the end of the frame, and another entity gets the slot one frame later at the earliest.
    /// </summary>
    public void Dispose()
    {
        if (!IsOpen)
            return;

        IsOpen = false;
        SayFarewell();
        IsDisposed = true;
        Clean();
        World.ProcessRemovedEntity(this);
    }

    public bool Equals(Entity? other) => ReferenceEquals(this, other) || (other is not null && HasGuid(other.guid));

    public override bool Equals(object? obj) => obj is Entity entity && ID == entity.ID;

    public override int GetHashCode() => unchecked(GUID.GetHashCode() - 762187988);

    public override string ToString() => $"{ID} ({Index}.{Generation})";

    /// <summary>Without making a GUID for an entity that nobody has asked for it yet.</summary>
    internal bool HasGuid(Guid guid) => guid == this.guid && guid != default;

    /// <summary>
    /// Calls every system that the entity has now. They may add and remove systems: newcomers are not called, and who has left isn't
    /// either.
    /// </summary>
    internal void ForEachSystem(Action<ISystem> hook)
    {
        var systems = CopySystems();
        ForEach(systems, hook);
        systems.Release();
    }

    /// <summary>Passes over those that have left meanwhile.</summary>
    internal static void ForEach(in ZeltPooledArray<ISystem> systems, Action<ISystem> hook)
    {
        for (var i = 0; i < systems.Count; i++)
        {
            if (!systems.Items[i].IsDisposed)
                Hook.Call(systems.Items[i], hook);
        }
    }

    internal ZeltPooledArray<ISystem> CopySystems()
    {
        if (Systems.Count == 0)
            return new() { Items = [] };

        var copy = ZeltPooledArray<ISystem>.GetArray(Systems.Count);
        foreach (var system in Systems)
            copy.Add(system);
        return copy;
    }

    private void SayFarewell()
    {
        ForEachSystem(static system => system.BeforeDispose());
        foreach (var component in Components.Items)
        {
            try
            {
                component.BeforeDispose();
            }
            catch (Exception exception)
            {
                Hook.Report(component, exception);
            }
        }
    }

    /// <summary>Takes all components and systems off the entity, which is closed, so that none comes instead.</summary>
    private void Clean()
    {
        foreach (var component in Components.Items)
            component.Provider!.RemoveComponent(Index);

        var leaving = CopySystems();
        for (var i = 0; i < leaving.Count; i++)
            RemoveZeltSystem(leaving.Items[i]);
        leaving.Release();
    }

    private void EnginePart()
    {
        if (!this.TryGetComponent(out ActorProviderComponent? provider) || provider.Actor is not { } actor)
            return;

        Command(new DeleteActorCommand { Actor = actor });
        actor.SceneObject.Destroy();
    }
}
