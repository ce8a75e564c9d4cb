namespace ZeltFramework.Core;

/// <summary>An entity as a value: its components with their data and its systems by their types.</summary>
public struct EntityResolver
{
    public List<ResolverDataContainer> Systems;
    public List<ResolverDataContainer> Components;
    public Guid Guid;

    public EntityResolver GetEntityResolver(Entity entity) => throw new NotImplementedException("Entities have no snapshots yet");
}

/// <summary>One component or system of an <see cref="EntityResolver"/>.</summary>
public struct ResolverDataContainer
{
    public int Type;
    public int TypeHashCode;
    public byte[]? Data;
    public Guid EntityGuid;
    public bool IsSyncSelf;
}
