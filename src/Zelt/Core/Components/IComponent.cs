namespace ZeltFramework.Core;

/// <summary>Data of one entity, stored in its world's <see cref="ComponentProvider{T}"/> for this type.</summary>
public interface IComponent : IHaveOwner, IBeforeEntityDispose
{
    /// <summary>True while the component is attached to an entity.</summary>
    bool IsAlive { get; set; }

    /// <summary>The hash of the type's name, by which sets, stores and filters refer to the type.</summary>
    int GetTypeHashCode { get; }

    void Init();

    /// <summary>Called once every component and system of the entity is initialised.</summary>
    void AfterInit();
}

[Documentation("Zelt", "Marks a component type that exists once in a world and is found there by its type")]
public interface IWorldSingleComponent;

[Documentation("Zelt",
    "When a template adds such a component to an entity that has one, the old one stays and only gets the new values")]
public interface IPoolableComponent;

/// <summary>Marks a struct that is a component of a <see cref="FastEntity"/>.</summary>
public interface IFastComponent;
