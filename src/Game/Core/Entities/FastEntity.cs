namespace ZeltFramework.Core;

/// <summary>A light entity without systems, kept by value in its world's <see cref="World.FastEntities"/>.</summary>
public struct FastEntity
{
    public World World;
    public ushort Index;

    /// <summary>Grows each time the entity is destroyed.</summary>
    public ushort Generation;

    public bool IsReady;
    public bool Updated;

    /// <summary>The type indexes of the entity's components.</summary>
    public IntHashSet ComponentIndeces;
}
