namespace ZeltFramework.Core;

/// <summary>
/// A light entity of value components alone: no systems, no hooks. It lies in its world's <see cref="World.FastEntities"/>, and a copy
/// serves to remember it.
/// </summary>
public struct FastEntity
{
    public World World;
    public ushort Index;

    /// <summary>Grows each time the entity is destroyed.</summary>
    public ushort Generation;

    /// <summary>True from the moment when it is handed out until it is destroyed.</summary>
    public bool IsReady;

    /// <summary>The filters look at it when the frame ends.</summary>
    public bool Updated;

    /// <summary>The type indexes of the entity's components.</summary>
    public IntHashSet ComponentIndeces;

    /// <param name="world">None means the default world.</param>
    public static ref FastEntity Get(World? world = null) => ref (world ?? EntityManager.Default).GetFastEntity();

    /// <summary>Does nothing when the entity that this copy remembers is gone.</summary>
    public readonly void DestroyFastEntity()
    {
        if (this.IsFastEntityAlive())
            World.DestroyFastEntity(Index);
    }
}
