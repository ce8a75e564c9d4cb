namespace ZeltFramework.Core;

/// <summary>From entities to snapshots and back.</summary>
public static class EntitySerializeExtentions
{
    public static Entity GetEntityFromResolver(EntityResolver entityResolver, int worldIndex, bool addComponent) =>
        throw new NotImplementedException("Entities have no snapshots yet");

    public static void LoadEntityFromResolver(ref Entity entity, EntityResolver entityResolver, bool forceAdd = true) =>
        throw new NotImplementedException("Entities have no snapshots yet");
}
