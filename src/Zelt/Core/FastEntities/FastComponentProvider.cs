namespace ZeltFramework.Core;

/// <summary>One world's components of one type, by the index of their <see cref="FastEntity"/>.</summary>
public abstract class FastComponentProvider
{
    /// <summary>The hash of the component type's name.</summary>
    public abstract int TypeIndexProvider { get; }

    public abstract void RemoveComponent(ushort index);

    public abstract bool Has(ushort index);

    /// <summary>Makes room for as many entities as the world has.</summary>
    public abstract void Resize();
}

/// <inheritdoc/>
public sealed class FastComponentProvider<T> : FastComponentProvider, IDisposable where T : struct, IFastComponent
{
    /// <summary>The stores of all worlds, by the world's index.</summary>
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

    /// <summary>Replaces the component that the entity has.</summary>
    public ref T AddComponent(ushort index, T component = default)
    {
        Components[index] = component;
        World.FastEntities[index].ComponentIndeces.Add(TypeIndex);
        World.RegisterUpdatedFastEntity(index);
        return ref Components[index];
    }

    /// <summary>The entity's place, also when it has no such component.</summary>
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

    /// <summary>The value stays in its place until the entity gets a new one.</summary>
    public override void RemoveComponent(ushort index)
    {
        if (World.FastEntities[index].ComponentIndeces.Remove(TypeIndex))
            World.RegisterUpdatedFastEntity(index);
    }

    public override bool Has(ushort index) => World.FastEntities[index].ComponentIndeces.Has(TypeIndex);

    public override void Resize() => Array.Resize(ref Components, World.FastEntities.Length);

    public void Dispose() => Array.Clear(Components);
}
