namespace ZeltFramework.Core;

/// <summary>
/// The base of every component. A component is also made for type tests alone, without an entity, so its constructor and
/// <see cref="ConstructorCall"/> do nothing but set fields.
/// </summary>
public abstract class BaseComponent : IComponent
{
    private int getTypeHashCode;

    protected BaseComponent() => ConstructorCall();

    public bool IsAlive { get; set; }

    public Entity Owner { get; set; } = null!;

    public int GetTypeHashCode => getTypeHashCode != 0
        ? getTypeHashCode
        : getTypeHashCode = TypesMap.GetComponentInfo(this).ComponentsMask.TypeHashCode;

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
