namespace ZeltFramework.Core;

/// <summary>A world's components of one type, by the index of their <see cref="FastEntity"/>.</summary>
public abstract class FastComponentProvider
{
    /// <summary>The hash of the component type's name.</summary>
    public abstract int TypeIndexProvider { get; }

    public abstract void RemoveComponent(ushort index);

    public abstract bool Has(ushort index);

    /// <summary>Makes room for all fast entities of the world.</summary>
    public abstract void Resize();
}

/// <inheritdoc/>
public sealed class FastComponentProvider<T> : FastComponentProvider, IDisposable where T : struct, IFastComponent
{
    /// <summary>The stores of all worlds, by the index of the world.</summary>
    public static readonly ZeltList<FastComponentProvider<T>> ComponentsToWorld = new(1);

    public static readonly int TypeIndex = IndexGenerator.GetIndexForType(typeof(T));

    public T[] Components;

    public FastComponentProvider(World world)
    {
        World = world;
        Components = new T[world.FastEntities.Length];
        world.RegisterProvider(this);
    }

    public World World { get; }

    public override int TypeIndexProvider => TypeIndex;

    /// <summary>Adds the component, in place of the one that the entity has.</summary>
    public ref T AddComponent(ushort index, T component = default)
    {
        Components[index] = component;
        World.FastEntities[index].ComponentIndeces.Add(TypeIndex);
        World.RegisterUpdatedFastEntity(index);
        return ref Components[index];
    }

    /// <summary>A reference to the entity's slot, even when the entity has no such component.</summary>
    public ref T GetComponent(ushort index) => ref Components[index];

    public ref T GetOrAddComponent(ushort index, T component = default)
    {
        if (Has(index))
            return ref Components[index];

        return ref AddComponent(index, component);
    }

    /// <inheritdoc cref="GetComponent"/>
    public ref T TryGetComponent(ushort index, out bool exist)
    {
        exist = Has(index);
        return ref Components[index];
    }

    /// <summary>The old value stays in its slot until the entity gets a new one.</summary>
    public override void RemoveComponent(ushort index)
    {
        if (World.FastEntities[index].ComponentIndeces.Remove(TypeIndex))
            World.RegisterUpdatedFastEntity(index);
    }

    public override bool Has(ushort index) => World.FastEntities[index].ComponentIndeces.Has(TypeIndex);

    public override void Resize() => Array.Resize(ref Components, World.FastEntities.Length);

    public void Dispose() => Array.Clear(Components);
}
