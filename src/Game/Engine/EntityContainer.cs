using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>An entity template: the components with their values, and the systems, of entities of one kind.</summary>
public class EntityContainer : Asset
{
    /// <summary>The hash of the template's name.</summary>
    public int ContainerIndex => IndexGenerator.GenerateIndex(Name);

    public string CachedName => Name;

    public virtual IReadOnlyList<ComponentBluePrint> Components => [];
    public virtual IReadOnlyList<SystemBaseBluePrint> Systems => [];

    /// <summary>Gives the entity what the template lists, without initialising it.</summary>
    public virtual void Init(Entity entity, bool pure = false) => entity.GetOrAddComponent<ActorContainerID>().ID = CachedName;

    /// <summary>The template's own component, shared by all who ask: null when it has none.</summary>
    public virtual T? GetComponent<T>() where T : class, IComponent => null;

    public bool TryGetComponent<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? component) where T : class, IComponent =>
        (component = GetComponent<T>()) != null;
}

/// <summary>A template of entities that an actor may host.</summary>
public class ActorContainer : EntityContainer;
