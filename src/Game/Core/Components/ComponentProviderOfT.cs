using System.Diagnostics.CodeAnalysis;
using System.Reflection;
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

    private static bool? isTag;

    // Never attached to an entity: it only answers what a T is.
    private readonly T check;
    private readonly bool isDisposable;
    private readonly Queue<T> pooledComponents = new(4);
    private int poolLimit = 4;

    public ComponentProvider(World world) : base(world, typeof(T))
    {
        world.RegisterComponentProvider(this);
        check = Create();
        isDisposable = check is IDisposable;
    }

    public override int TypeIndexProvider => TypeIndex;

    public int Priority => -2;

    /// <summary>How many removed tags at most wait to be used again.</summary>
    public void ChangePoolLimit(int limit) => poolLimit = limit;

    /// <summary>A new component, in place of the one that the entity has.</summary>
    public T AddComponent(int entityIndex) => AddComponent(entityIndex, Create());

    /// <summary>
    /// A component that the entity has already leaves first; adding that very one again changes nothing. One that belongs to another
    /// entity changes hands. An entity that ends takes nothing more: the component is given back without having joined.
    /// </summary>
    public T AddComponent(int index, T component)
    {
        var present = Components[index];
        if (ReferenceEquals(present, component))
            return component;

        var entity = World.Entities[index];
        if (present is not null && entity.IsOpen)
        {
            Remove(index);
            // What came with its farewell goes without one, or the two would take turns for ever.
            Detach(index);
        }

        if (entity.IsOpen)
            Add(entity, component);
        else if (!component.IsAlive)
            component.Owner = entity;

        return component;
    }

    public override void AddComponent(int entityIndex, IComponent component) => AddComponent(entityIndex, (T)component);

    public ref T? GetComponent(int index) => ref Components[index];

    /// <summary>The entity's component, or else a new one. Only tags are used again, which come and go in every frame.</summary>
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
        return component is not null;
    }

    public override bool Has(int index) => Components[index] is not null;

    public override void RemoveComponent(int entity) => Remove(entity);

    public override IComponent? GetIComponent(int entityIndex) => Components[entityIndex];

    public override bool SetIComponent(int entityIndex, IComponent component)
    {
        if (component is not T typed)
            return false;

        Components[entityIndex] = typed;
        return true;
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

    internal override void Detach(int entityIndex)
    {
        if (Components[entityIndex] is not { } component)
            return;

        Components[entityIndex] = null;
        World.Entities[entityIndex].Components.Remove(TypeIndex);
        World.RegisterDirtyEntity(entityIndex);
        Leave((BaseComponent)(object)component);
    }

    // Without fields it has nothing to bring along from its last entity. To make any other one anew costs less than to clean it.
    private static bool IsTag => isTag ??= !HasFields(typeof(T));

    private static T Create() => (T)TypesMap.GetComponentFromFactory(TypeIndex)!;

    private static bool HasFields(Type? type) => type is not null && type != typeof(BaseComponent)
        && (HasFields(type.BaseType) || type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Length > 0);

    private void Add(Entity entity, T component)
    {
        var joining = (BaseComponent)(object)component;
        if (joining.IsAlive)
            joining.Provider!.Detach(joining.Owner.Index);

        Components[entity.Index] = component;
        entity.Components.Add(TypeIndex, joining);
        World.RegisterDirtyEntity(entity.Index);
        Join(joining, entity);
    }

    private void Remove(int index)
    {
        var component = Components[index];
        if (component is null)
            return;

        Detach(index);
        if (isDisposable)
            Hook.Call((IDisposable)component, static component => component.Dispose());
        // Its own farewell may have put it on an entity again.
        if (!component.IsAlive && pooledComponents.Count < poolLimit && IsTag)
            pooledComponents.Enqueue(component);
    }
}
