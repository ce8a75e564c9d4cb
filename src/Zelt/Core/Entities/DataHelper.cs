using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <summary>Creates one entity from each template, without starting them.</summary>
public static class DataHelper
{
    /// <summary>Fills an empty list. False when the list has entities already, which are kept.</summary>
    public static bool FillEntitiesList<T>(T?[] containers, ref List<Entity> entities, Entity owner, int worldIndex)
        where T : EntityContainer
    {
        if (entities.Count > 0)
            return false;

        foreach (var container in containers)
        {
            if (container is null)
                ZeltDebug.LogWarning($"пустой контейнер у {owner.ID}");
            else
                entities.Add(GetEntity(container, worldIndex));
        }

        return true;
    }

    public static void FillEntitiesList<T>(List<T?> containers, ref List<Entity> entities, Entity owner, int worldIndex)
        where T : EntityContainer
    {
        if (entities.Count > 0)
            return;

        foreach (var container in containers)
        {
            if (container is not null)
                entities.Add(GetEntity(container, worldIndex));
        }
    }

    /// <summary>Replaces the array by one with an element for each template; null for a missing template.</summary>
    public static void FillEntitiesList<T>(T?[] containers, ref Entity?[] entities, Entity owner, int worldIndex) where T : EntityContainer
    {
        entities = new Entity?[containers.Length];
        for (var i = 0; i < containers.Length; i++)
        {
            if (containers[i] is { } container)
                entities[i] = GetEntity(container, worldIndex);
        }
    }

    private static Entity GetEntity(EntityContainer container, int worldIndex)
    {
        var entity = Entity.Get(EntityManager.Worlds[worldIndex]!, container.CachedName);
        container.Init(entity, false);
        return entity;
    }
}
