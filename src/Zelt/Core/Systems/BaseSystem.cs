namespace ZeltFramework.Core;

public abstract class BaseSystem : ISystem
{
    private int typeHashCode = -1;
    private Guid systemGuid;

    public Entity Owner { get; set; } = null!;

    // Created when first asked for: few systems need a GUID, and it takes longer than the rest of creating a system.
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

    /// <summary>Sets the field to the single component of the owner's world, or to null when there is none.</summary>
    protected T AsSingle<T>(ref T component) where T : class, IComponent, IWorldSingleComponent => AsSingle(ref component, Owner.World);

    protected T AsSingle<T>(ref T component, World world) where T : class, IComponent, IWorldSingleComponent =>
        component = world.GetSingleComponent<T>()!;

    /// <summary>Sets the field to the single system of the owner's world, or to null when there is none.</summary>
    protected T AsSingleSystem<T>(ref T system) where T : class, ISystem => AsSingleSystem(ref system, Owner.World);

    protected T AsSingleSystem<T>(ref T system, World world) where T : class, ISystem => system = world.GetSingleSystem<T>()!;
}
