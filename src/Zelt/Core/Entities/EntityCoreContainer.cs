using Components;

namespace ZeltFramework.Core;

/// <summary>Adds a template's components and systems to entities.</summary>
public interface IEntityContainer
{
    void Init(Entity entity);

    string ContainerID { get; }
}

/// <summary>
/// An entity template that is written in code. Entities get what a snapshot keeps of it: new components with the values of their saved
/// fields only, and new systems.
/// </summary>
public abstract class EntityCoreContainer : IEntityContainer
{
    public abstract string ContainerID { get; }

    public abstract List<IComponent?> GetComponents();

    public abstract List<ISystem?> GetSystems();

    /// <summary>The entity also gets a new GUID.</summary>
    public virtual void Init(Entity entityForInit)
    {
        var model = Entity.Get(ContainerID);
        model.AddComponent<ActorContainerID>().ID = ContainerID;
        foreach (var component in GetComponents())
        {
            if (component is not null)
                model.AddComponent(component);
        }

        foreach (var system in GetSystems())
        {
            if (system is not null)
                model.AddZeltSystem(system);
        }

        // The snapshot is taken before the model is disposed, so it still contains everything.
        var snapshot = EntityManager.Default.TakeEntityFromWorld(model);
        EntitySerializeExtentions.LoadEntityFromResolver(entityForInit, snapshot);
    }
}
