namespace ZeltFramework.Core;

/// <summary>The base of every system.</summary>
public abstract class BaseSystem : ISystem
{
    private int typeHashCode = -1;
    private Guid systemGuid;

    public Entity Owner { get; set; } = null!;

    // Few ask for it, and a new GUID costs more than the rest of a system's construction.
    public Guid SystemGuid => systemGuid != default ? systemGuid : systemGuid = Guid.NewGuid();

    public bool IsDisposed { get; set; }

    public int GetTypeHashCode => typeHashCode != -1
        ? typeHashCode
        : typeHashCode = IndexGenerator.GetIndexForType(GetType());

    public virtual void BeforeDispose()
    {
    }

    public virtual void Dispose() => IsDisposed = true;

    public abstract void InitSystem();

    /// <summary>Fills the field with the single component of the owner's world, or with null when there is none.</summary>
    protected T AsSingle<T>(ref T component) where T : class, IComponent, IWorldSingleComponent => AsSingle(ref component, Owner.World);

    protected T AsSingle<T>(ref T component, World world) where T : class, IComponent, IWorldSingleComponent =>
        component = world.GetSingleComponent<T>()!;

    /// <summary>Fills the field with the single system of the owner's world, or with null when there is none.</summary>
    protected T AsSingleSystem<T>(ref T system) where T : class, ISystem => AsSingleSystem(ref system, Owner.World);

    protected T AsSingleSystem<T>(ref T system, World world) where T : class, ISystem => system = world.GetSingleSystem<T>()!;
}
