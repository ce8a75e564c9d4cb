namespace ZeltFramework.Core;

/// <summary>A world's store of one component type, as code sees it that knows the type by its index only.</summary>
public abstract class ComponentProvider : IDisposable
{
    public abstract int TypeIndexProvider { get; }

    public abstract void RemoveComponent(int entity);

    public abstract bool Has(int index);

    public abstract void Resize();

    public abstract void AddComponent(int entityIndex, IComponent component);

    /// <summary>The component of the entity, or null.</summary>
    public abstract IComponent? GetIComponent(int entityIndex);

    /// <summary>Writes the slot and nothing else: no hooks, no change of the entity's set. False for a component of another type.</summary>
    public abstract bool SetIComponent(int entityIndex, IComponent component);

    /// <summary>Runs the hooks of joining or leaving for the component that stands in the slot.</summary>
    public abstract void RegisterComponent(int entityIndex, bool add);

    public abstract bool IsNeededType<U>();

    public abstract void Dispose();

    internal abstract void EmptySlot(int entityIndex);
}
