namespace ZeltFramework.Core;

/// <summary>
/// The base of every component. A component is also made for type tests alone, without an entity, so its constructor and
/// <see cref="ConstructorCall"/> do nothing but set fields.
/// </summary>
public abstract class BaseComponent : IComponent
{
    protected BaseComponent() => ConstructorCall();

    public bool IsAlive { get; set; }

    public Entity Owner { get; set; } = null!;

    public int GetTypeHashCode => Provider?.TypeIndexProvider ?? TypesMap.GetHashOfComponentByType(GetType());

    /// <summary>The store that has the component, or had it last.</summary>
    internal ComponentProvider? Provider { get; set; }

    /// <summary>How many of its first two hooks the component has had since it joined its entity.</summary>
    internal int HooksCalled { get; set; }

    internal bool HasStarted => IsAlive && HooksCalled > 0;

    public virtual void ConstructorCall()
    {
    }

    public virtual void BeforeDispose()
    {
    }

    public virtual void Init()
    {
    }

    public virtual void AfterInit()
    {
    }
}
