namespace ZeltFramework.Core;

/// <summary>
/// A light entity that only has struct components: no systems and no hooks. It is stored in its
/// world's <see cref="World.FastEntities"/>; keep a copy to remember it. This game has none.
/// </summary>
public struct FastEntity
{
    public World World;
    public ushort Index;

    /// <summary>Goes up each time the entity is destroyed.</summary>
    public ushort Generation;

    /// <summary>Whether the slot is in use.</summary>
    public bool IsReady;

    /// <summary>Whether the filters will check the entity at the end of the frame.</summary>
    public bool Updated;

    /// <summary>The type indexes of the entity's components.</summary>
    public IntHashSet ComponentIndeces;

    /// <param name="world">Null for the default world.</param>
    public static ref FastEntity Get(World? world = null) => ref (world ?? EntityManager.Default).GetFastEntity();

    /// <summary>Does nothing when the entity that this copy refers to is gone.</summary>
    public readonly void DestroyFastEntity()
    {
        if (this.IsFastEntityAlive())
            World.DestroyFastEntity(Index);
    }
}
