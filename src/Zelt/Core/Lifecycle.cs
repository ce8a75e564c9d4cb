namespace ZeltFramework.Core;

/// <summary>Something that belongs to one entity: every component and every system.</summary>
public interface IHaveOwner
{
    Entity Owner { get; set; }
}

/// <summary>Called when the owner is disposed, before any of its components and systems is removed.</summary>
public interface IBeforeEntityDispose
{
    void BeforeDispose();
}

/// <summary>The last step of a system's start, when every component and system of its entity is initialised.</summary>
public interface IAfterEntityInit
{
    void AfterEntityInit();
}

/// <summary>
/// Called when the owner is paused or goes on. A paused entity's systems get no updates or commands anyway, except calls at an interval
/// of their own; this is for systems that have more to do.
/// </summary>
public interface IHavePause
{
    void Pause();
    void UnPause();
}

/// <summary>Called once the entity's view is in the scene; <see cref="Reset"/> is called when the view is taken away again.</summary>
public interface IInitAfterView
{
    void InitAfterView();
    void Reset();
}

public interface IInitable
{
    void Init();
}

/// <summary>
/// Called at the end of each frame for every entity that was added or removed in it, in the order in which that happened.
/// </summary>
public interface IReactEntity
{
    void EntityReact(Entity entity, bool isAdded);
}

/// <summary>Called while the entity still belongs to the world that it is leaving.</summary>
public interface IBeforeMigrationToWorld
{
    void BeforeMigration();
}

/// <summary>Called once the entity belongs to its new world.</summary>
public interface IAfterMigrationToWorld
{
    void AfterMigration();
}

/// <summary>Called on the main thread, after the core entities are initialised and before the worlds start.</summary>
public interface IOnThreadStartInit
{
    void OnThreadStartInit();
}

public interface IOnApplicationQuit
{
    void OnApplicationExit();
}

[Documentation("Zelt", "Marks components that are needed even after their owner's death; no code reads it")]
public interface IAfterLife;

/// <summary>Marks components that are to keep their state when a saved entity is loaded. No code reads it.</summary>
public interface IIgnoreLoadInit;

/// <summary>Marks components and systems that snapshots of an entity leave out, such as those that need its actor.</summary>
public interface INotCore;
