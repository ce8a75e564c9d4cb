using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The generator writes one for each component, with the copy of that component's fields.</summary>
public abstract class ComponentBluePrintContainer<T> : ComponentBluePrint where T : class, IComponent, new()
{
    [Stored] protected T component = new();

    public override IComponent GetZeltComponent => component;

    /// <summary>
    /// A component type marked <see cref="IPoolableComponent"/> keeps the entity's component; any other is made anew.
    /// </summary>
    public override IComponent GetOrAddComponent(Entity entity) =>
        component is IPoolableComponent ? entity.GetOrAddComponent<T>() : entity.AddComponent<T>();

    public override IComponent GetComponentInstance()
    {
        var copy = new T();
        CopyStoredFields(component, copy);
        return copy;
    }

    private protected override void CopyStoredFields(IComponent from, IComponent to) => CopyStoredFields((T)from, (T)to);

    /// <remarks>A blueprint that the compiler didn't write has the one that it did write do this.</remarks>
    protected virtual void CopyStoredFields(T from, T to) => Written.CopyStoredFields(from, to);

    private static ComponentBluePrintContainer<T> Written =>
        field ??= (ComponentBluePrintContainer<T>)Activator.CreateInstance(new BluePrintsProvider().Components[typeof(T)])!;
}
