using Components;

namespace ZeltFramework.Core;

/// <summary>Furnishes entities.</summary>
public interface IEntityContainer
{
    void Init(Entity entity);

    string ContainerID { get; }
}

/// <summary>An entity template written in code. Entities get copies of what it names, never its own components and systems.</summary>
public abstract class EntityCoreContainer : IEntityContainer
{
    public abstract string ContainerID { get; }

    public abstract List<IComponent?> GetComponents();

    public abstract List<ISystem?> GetSystems();

    /// <summary>The entity also takes a new GUID.</summary>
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

        // The snapshot also has what the model's disposal takes away.
        var snapshot = EntityManager.Default.TakeEntityFromWorld(model);
        EntitySerializeExtentions.LoadEntityFromResolver(entityForInit, snapshot);
    }
}
