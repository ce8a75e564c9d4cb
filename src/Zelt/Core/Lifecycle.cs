namespace ZeltFramework.Core;

/// <summary>Something that belongs to one entity: every component and every system.</summary>
public interface IHaveOwner
{
    Entity Owner { get; set; }
}

/// <summary>Called when the owner is disposed, before any of its components and systems leaves it.</summary>
public interface IBeforeEntityDispose
{
    void BeforeDispose();
}

/// <summary>A system's last step of start: every component and system of its entity is initialised by now.</summary>
public interface IAfterEntityInit
{
    void AfterEntityInit();
}

/// <summary>Told when the owner is paused. Updates and commands stop for every system, this one may do more.</summary>
public interface IHavePause
{
    void Pause();
    void UnPause();
}

/// <summary>Runs once the entity's view is in the scene; <see cref="Reset"/> runs when the view is taken away again.</summary>
public interface IInitAfterView
{
    void InitAfterView();
    void Reset();
}

public interface IInitable
{
    void Init();
}

/// <summary>Hears of every entity that was registered or removed in a frame, at that frame's end and in that order.</summary>
public interface IReactEntity
{
    void EntityReact(Entity entity, bool isAdded);
}

/// <summary>Called while the entity still belongs to the world that it leaves.</summary>
public interface IBeforeMigrationToWorld
{
    void BeforeMigration();
}

/// <summary>Called once the entity belongs to its new world.</summary>
public interface IAfterMigrationToWorld
{
    void AfterMigration();
}

/// <summary>Called on the main thread after the core entities are initialised and before the worlds start.</summary>
public interface IOnThreadStartInit
{
    void OnThreadStartInit();
}

public interface IOnApplicationQuit
{
    void OnApplicationExit();
}

[Documentation("Zelt", "Marks what lives on after its owner's death")]
public interface IAfterLife;

/// <summary>Marks what keeps its state when a saved entity is loaded.</summary>
public interface IIgnoreLoadInit;

/// <summary>Marks what is no part of an entity's own data: snapshots leave it out.</summary>
public interface INotCore;
