using System.Diagnostics.CodeAnalysis;
using Helpers;

namespace ZeltFramework.Core;

/// <summary>
/// A world's components of one type, by the index of their entity. It keeps this array and the entity's set of types in step and
/// runs the component's hooks.
/// </summary>
public sealed class ComponentProvider<T> : ComponentProvider where T : class, IComponent
{
    /// <summary>The stores of this type in all worlds, by the index of the world.</summary>
    public static readonly ZeltList<ComponentProvider<T>> ComponentsToWorld = new();

    public static readonly int TypeIndex = IndexGenerator.GetIndexForType(typeof(T));

    /// <summary>Null where the entity has no such component.</summary>
    public T?[] Components = new T?[World.StartEntitiesCount];

    public World World;

    // Never attached to an entity: it only answers what a T is.
    private readonly T check;
    private readonly Queue<T> pooledComponents = new(4);
    private int poolLimit = 4;

    public ComponentProvider(World world)
    {
        World = world;
        world.RegisterComponentProvider(this);
        check = Create();
    }

    public override int TypeIndexProvider => TypeIndex;

    public int Priority => -2;

    /// <summary>How many removed components at most wait to be used again.</summary>
    public void ChangePoolLimit(int limit) => poolLimit = limit;

    /// <summary>A new component, written over whatever stood there.</summary>
    public T AddComponent(int entityIndex)
    {
        var component = Create();
        Add(entityIndex, component);
        return component;
    }

    /// <summary>A component that the entity has already leaves first; adding that very one again changes nothing.</summary>
    public T AddComponent(int index, T component)
    {
        var present = Components[index];
        if (present is { IsAlive: true })
        {
            if (ReferenceEquals(present, component) && Has(index))
                return component;

            Remove(index);
        }

        Add(index, component);
        return component;
    }

    public override void AddComponent(int entityIndex, IComponent component) => AddComponent(entityIndex, (T)component);

    public ref T? GetComponent(int index) => ref Components[index];

    /// <summary>The entity's component, or else a used one as it was left, or else a new one.</summary>
    public T GetOrAddComponent(int index)
    {
        if (Has(index))
            return Components[index]!;

        while (pooledComponents.TryDequeue(out var pooled))
        {
            // Whoever kept a removed component may have put it on an entity again.
            if (!pooled.IsAlive)
                return AddComponent(index, pooled);
        }

        return AddComponent(index);
    }

    public T GetOrAddComponent(int index, T component) => Has(index) ? Components[index]! : AddComponent(index, component);

    public bool TryGetComponent(int index, [MaybeNullWhen(false)] out T component)
    {
        component = Components[index];
        return Has(index);
    }

    public override bool Has(int index) => World.Entities[index].Components.Contains(TypeIndex);

    public override void RemoveComponent(int entity) => Remove(entity);

    public override IComponent? GetIComponent(int entityIndex) => Components[entityIndex];

    public override bool SetIComponent(int entityIndex, IComponent component)
    {
        if (component is not T typed)
            return false;

        Components[entityIndex] = typed;
        return true;
    }

    public override void RegisterComponent(int entityIndex, bool add)
    {
        var component = Components[entityIndex]!;
        var entity = World.Entities[entityIndex];

        World.AdditionalProcessing(component, entity, add);
        if (add)
        {
            component.Owner = entity;
            component.IsAlive = true;
            if (entity.Stage == EntityStage.Waiting)
                return;

            // A component may take itself off again in its own hook.
            component.Init();
            if (entity.IsInited && component.IsAlive)
                component.AfterInit();
        }
        else
            component.IsAlive = false;

        if (component is IWorldSingleComponent && component.IsAlive == add)
            World.AddSingleWorldComponent(component, add);
    }

    public override bool IsNeededType<U>() => check is U;

    /// <summary>All living components of the world. The caller releases the array.</summary>
    public ZeltPooledArray<T> GetActiveComponents()
    {
        var active = ZeltPooledArray<T>.GetArray(Components.Length);
        foreach (var component in Components)
        {
            if (component is { IsAlive: true })
                active.Add(component);
        }

        return active;
    }

    public override void Resize() => ArrayHelpers.Grow(ref Components, Components.Length * 2);

    public override void Dispose()
    {
        Array.Clear(Components);
        World = null!;
    }

    internal override void EmptySlot(int entityIndex) => Components[entityIndex] = null;

    private static T Create() => (T)TypesMap.GetComponentFromFactory(TypeIndex)!;

    private void Add(int entityIndex, T component)
    {
        Components[entityIndex] = component;
        World.Entities[entityIndex].Components.Add(TypeIndex);
        World.RegisterDirtyEntity(entityIndex);
        RegisterComponent(entityIndex, true);
    }

    private void Remove(int index)
    {
        if (!World.Entities[index].Components.Remove(TypeIndex))
            return;

        World.RegisterDirtyEntity(index);
        if (Components[index] is not { IsAlive: true } component)
            return;

        RegisterComponent(index, false);
        if (component is IDisposable disposable)
            Hook.Call(disposable, static component => component.Dispose());
        if (pooledComponents.Count < poolLimit)
            pooledComponents.Enqueue(component);
        component.IsAlive = false;
        Components[index] = null;
    }
}
