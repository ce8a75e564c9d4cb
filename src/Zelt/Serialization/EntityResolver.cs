using MessagePack;

namespace ZeltFramework.Core;

/// <summary>An entity as a value: its components with their data and its systems by their types.</summary>
[MessagePackObject]
public struct EntityResolver
{
    [Key(0)] public List<ResolverDataContainer>? Systems;
    [Key(1)] public List<ResolverDataContainer>? Components;
    [Key(2)] public Guid Guid;

    /// <summary>What belongs to the entity's actor stays out, and so do components of which nothing is saved.</summary>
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

/// <summary>One component or system of an <see cref="EntityResolver"/>.</summary>
[MessagePackObject]
public struct ResolverDataContainer
{
    public const int Component = 0;
    public const int System = 1;

    [Key(0)] public int Type;
    [Key(1)] public int TypeHashCode;

    /// <summary>The component's record. Of a system only the type is saved.</summary>
    [Key(2)] public byte[]? Data;
    [Key(3)] public Guid EntityGuid;

    /// <summary>Always false. Nobody asks for it, but it has its place in the bytes.</summary>
    [Key(4)] public bool IsSyncSelf;
}
