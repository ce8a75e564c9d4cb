using MessagePack;

namespace ZeltFramework.Core;

/// <summary>A snapshot of an entity: its components with their data, and the types of its systems.</summary>
[MessagePackObject]
public struct EntityResolver
{
    [Key(0)] public List<ResolverDataContainer>? Systems;
    [Key(1)] public List<ResolverDataContainer>? Components;
    [Key(2)] public Guid Guid;

    /// <summary>
    /// Leaves out components that are never saved, and all components and systems that are <see cref="INotCore"/>, such as those that
    /// need an actor.
    /// </summary>
    public static EntityResolver GetEntityResolver(Entity entity)
    {
        var map = EntityManager.ResolversMap;
        var components = new List<ResolverDataContainer>(entity.Components.Count);
        foreach (var component in entity.Components.Items)
        {
            if (component is not INotCore && map.GetComponentContainer(component) is { TypeHashCode: not 0 } container)
                components.Add(container);
        }

        var systems = new List<ResolverDataContainer>(entity.Systems.Count);
        foreach (var system in entity.Systems)
        {
            if (system is not INotCore)
                systems.Add(map.GetSystemContainer(system));
        }

        return new() { Components = components, Systems = systems, Guid = entity.GUID };
    }
}

/// <summary>A component or system in an <see cref="EntityResolver"/>.</summary>
[MessagePackObject]
public struct ResolverDataContainer
{
    public const int Component = 0;
    public const int System = 1;

    [Key(0)] public int Type;
    [Key(1)] public int TypeHashCode;

    /// <summary>The component's saved data; null for a system, of which only the type is saved.</summary>
    [Key(2)] public byte[]? Data;
    [Key(3)] public Guid EntityGuid;

    /// <summary>Always false and not used, but part of the saved format.</summary>
    [Key(4)] public bool IsSyncSelf;
}
