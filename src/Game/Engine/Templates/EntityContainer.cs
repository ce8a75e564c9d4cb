using System.Diagnostics.CodeAnalysis;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>An entity template: the components with their values, and the systems, of entities of one kind.</summary>
/// <remarks>
/// A component that a query gives back is the template's own, shared by all who ask. <see cref="ComponentBluePrint.GetComponentInstance"/>
/// makes copies.
/// </remarks>
public class EntityContainer : Asset
{
    private readonly List<ComponentBluePrint> components = [];
    private readonly List<SystemBaseBluePrint> systems = [];
    private int containerIndex;

    /// <summary>The hash of the template's name.</summary>
    public int ContainerIndex => containerIndex != 0 ? containerIndex : containerIndex = IndexGenerator.GenerateIndex(Name);

    public string CachedName => Name;

    /// <summary>The template's own entries, then what it takes over from others.</summary>
    public IReadOnlyList<ComponentBluePrint> Components => components;

    public IReadOnlyList<SystemBaseBluePrint> Systems => systems;

    /// <summary>
    /// Gives the entity what the template lists, without initialising it. On an entity that no actor hosts, components and systems that
    /// need one are left out, unless the call is pure.
    /// </summary>
    public virtual void Init(Entity entity, bool pure = false)
    {
        entity.AddComponent(new ActorContainerID { ID = CachedName });
        AddEntries(entity, pure);
    }

    public bool IsHaveComponent<T>() where T : class => GetComponent<T>() is not null;

    /// <summary>The first component that is a T, which may be an interface; null when there is none.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var bluePrint in components)
        {
            if (bluePrint.GetZeltComponent is T component)
                return component;
        }

        return null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class => (component = GetComponent<T>()) is not null;

    /// <summary>Every component that is a T, in the order of the template.</summary>
    public IEnumerable<T> GetComponents<T>() where T : class => components.Select(bluePrint => bluePrint.GetZeltComponent).OfType<T>();

    private protected void AddEntries(Entity entity, bool pure)
    {
        foreach (var bluePrint in components)
        {
            if (!LacksActor(bluePrint.GetZeltComponent))
                bluePrint.LoadFromData(bluePrint.GetOrAddComponent(entity));
        }

        foreach (var bluePrint in systems)
        {
            if (!LacksActor(bluePrint.GetSystem))
                entity.AddZeltSystem(TypesMap.GetSystemFromFactory(bluePrint.GetTypeIndex())!);
        }

        bool LacksActor(object part) => !pure && part is IHaveActor && !entity.ContainsMask<ActorProviderComponent>();
    }
}
