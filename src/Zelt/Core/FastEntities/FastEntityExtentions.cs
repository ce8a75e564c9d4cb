namespace ZeltFramework.Core;

/// <summary>Access to the components of a <see cref="FastEntity"/>. The returned references change them in place.</summary>
public static class FastEntityExtentions
{
    /// <summary>False for a copy whose entity was destroyed, even when another one uses its slot now.</summary>
    public static bool IsFastEntityAlive(this in FastEntity entity) =>
        entity.IsReady && entity.World.FastEntities[entity.Index].Generation == entity.Generation;

    /// <summary>Adds the component, in place of the one that the entity has.</summary>
    public static ref T AddComponent<T>(this in FastEntity entity, T component = default) where T : struct, IFastComponent =>
        ref StoreOf<T>(entity).AddComponent(entity.Index, component);

    /// <summary>The entity must have such a component.</summary>
    public static ref T GetComponent<T>(this in FastEntity entity) where T : struct, IFastComponent =>
        ref StoreOf<T>(entity).GetComponent(entity.Index);

    /// <param name="component">The component to add when the entity has none.</param>
    public static ref T GetOrAddComponent<T>(this in FastEntity entity, T component = default) where T : struct, IFastComponent =>
        ref StoreOf<T>(entity).GetOrAddComponent(entity.Index, component);

    public static ref T TryGetComponent<T>(this in FastEntity entity, out bool exists) where T : struct, IFastComponent =>
        ref StoreOf<T>(entity).TryGetComponent(entity.Index, out exists);

    public static void RemoveComponent<T>(this in FastEntity entity) where T : struct, IFastComponent =>
        StoreOf<T>(entity).RemoveComponent(entity.Index);

    public static void RemoveComponent(this in FastEntity entity, int typeIndex) =>
        entity.World.GetFastComponentProvider(typeIndex).RemoveComponent(entity.Index);

    private static FastComponentProvider<T> StoreOf<T>(in FastEntity entity) where T : struct, IFastComponent =>
        FastComponentProvider<T>.ComponentsToWorld[entity.World.Index];
}
