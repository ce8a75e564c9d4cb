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
    public readonly IndexSet Components = new(8);

    internal Entity(int index, World world, string id)
    {
        World = world;
        Index = index;
        ID = id;
    }

    public World World { get; internal set; }

    /// <summary>Stays the same when the entity is saved, loaded or moved to another world.</summary>
    public Guid GUID { get; private set; } = Guid.NewGuid();

    /// <summary>The name, for people and templates.</summary>
    public string ID { get; private set; }

    /// <summary>The slot in the world's entities and in each of its component stores.</summary>
    public int Index { get; internal set; }

    /// <summary>Grows each time the slot is handed out.</summary>
    public int Generation { get; internal set; }

    /// <summary>The components and systems are initialised; what joins now is initialised at once.</summary>
    public bool IsInited => Stage == EntityStage.Inited;

    public bool IsAlive { get; internal set; } = true;

    public bool IsPaused { get; internal set; }

    public bool IsDisposed { get; internal set; }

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
        if (Stage == EntityStage.Waiting && IsAlive)
            World.RegisterEntity(this, true);

        return this;
    }

    public void GenerateGuid() => GUID = Guid.NewGuid();

    public void SetGuid(Guid guid) => GUID = guid;

    public void SetID(string id) => ID = id;

    public AliveEntity GetAliveEntity() => new(this);

    /// <summary>Updates and commands pass the entity over until <see cref="UnPause"/>.</summary>
    public void Pause()
    {
        IsPaused = true;
        foreach (var system in Systems)
            (system as IHavePause)?.Pause();
    }

    public void UnPause()
    {
        IsPaused = false;
        foreach (var system in Systems)
            (system as IHavePause)?.UnPause();
    }

    /// <summary>Puts ready-made components and systems on the entity, in place of its own ones unless additive, and starts it.</summary>
    public void Inject(List<IComponent> components, List<ISystem> systems, bool isAdditive)
    {
        if (!isAdditive)
        {
            BeforeDispose();
            Clean();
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
    /// Takes the entity out of the game: its systems and components leave it at once. Filters and listeners learn of it at the end
    /// of the frame, and another entity gets the slot one frame later at the earliest.
    /// </summary>
    public void Dispose()
    {
        if (IsDisposed)
            return;

        BeforeDispose();
        IsDisposed = true;
        Clean();
        World.RegisterEntity(this, false);
    }

    public bool Equals(Entity? other) => other is not null && GUID == other.GUID;

    public override bool Equals(object? obj) => obj is Entity entity && ID == entity.ID;

    public override int GetHashCode() => unchecked(GUID.GetHashCode() - 762187988);

    public override string ToString() => $"{ID} ({Index}.{Generation})";

    /// <summary>Takes all components and systems off the entity.</summary>
    internal void Clean()
    {
        RemoveComponents();
        RemoveSystems();
        // A system that lets go of its things may have asked for a component once more.
        RemoveComponents();
    }

    private void BeforeDispose()
    {
        foreach (var system in Systems)
            Hook.Call(system, static system => system.BeforeDispose());
        foreach (var typeIndex in Components)
            Hook.Call(this.GetComponent(typeIndex)!, static component => component.BeforeDispose());
    }

    private void RemoveComponents()
    {
        if (Components.Count == 0)
            return;

        var leaving = ZeltPooledArray<int>.GetArray(Components.Count);
        foreach (var typeIndex in Components)
            leaving.Add(typeIndex);
        for (var i = 0; i < leaving.Count; i++)
            this.RemoveComponent(leaving.Items[i]);

        Components.Clear();
        leaving.Release();
    }

    private void RemoveSystems()
    {
        if (Systems.Count == 0)
            return;

        var leaving = ZeltPooledArray<ISystem>.GetArray(Systems.Count);
        foreach (var system in Systems)
            leaving.Add(system);
        for (var i = 0; i < leaving.Count; i++)
            RemoveZeltSystem(leaving.Items[i]);

        Systems.Clear();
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
