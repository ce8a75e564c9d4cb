using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

/// <summary>
/// The game's component and system types: their numbers, and how to create and bind them. Created
/// before it is first used, and never changed afterwards.
/// </summary>
public static class TypesMap
{
    private static readonly TypesProvider provider = new();
    private static readonly Dictionary<int, ComponentMaskAndIndex> mapIndexes = provider.MapIndexes;
    private static readonly Dictionary<Type, int> typeToHash = provider.TypeToHash;
    private static readonly Dictionary<int, Type> componentHashToType = provider.HashToType;
    private static readonly IZeltFactory factory = provider.ZeltFactory;

    private static readonly Dictionary<Type, ISystemSetter> systemsSetters = GeneratedTypes.All
        .SelectMany(types => types.Systems)
        .ToDictionary(row => row.Type, row => row.Setter);

    /// <summary>The number of the game's component types plus one, since the index 0 is not used.</summary>
    public static readonly int SizeOfComponents = provider.Count;

    public static IMaskProvider MaskProvider = new MaskProvider();

    public static bool ContainsComponent(int index) => componentHashToType.ContainsKey(index);

    public static int GetHashOfComponentByType(Type type) => typeToHash[type];

    public static int GetHashOfComponentByType<T>() => GetComponentInfo<T>().ComponentsMask.TypeHashCode;

    /// <summary>The component's place in the list, counted from 1. Elsewhere, "type index" mostly means the hash of the name.</summary>
    public static int GetIndexByType<T>() => GetComponentInfo<T>().ComponentsMask.Index;

    public static bool GetComponentInfo(int hashTypeCode, [NotNullWhen(true)] out ComponentMaskAndIndex? mask) =>
        mapIndexes.TryGetValue(hashTypeCode, out mask);

    public static ComponentMaskAndIndex GetComponentInfo<T>() =>
        InfoOf<T>.Value ?? throw new KeyNotFoundException($"{typeof(T)} is no component of the registry's list");

    public static ComponentMaskAndIndex GetComponentInfo(IComponent component) =>
        component is not null && typeToHash.TryGetValue(component.GetType(), out var hash)
            ? mapIndexes[hash]
            : throw new InvalidOperationException($"{component?.GetType().ToString() ?? "null"} is no component of the registry's list");

    public static Type GetTypeByComponentZeltHash(int hash) => componentHashToType[hash];

    public static IComponent? GetComponentFromFactory(int hashCodeType) => factory.GetComponentFromFactory(hashCodeType);

    public static T GetComponentFromFactory<T>() where T : class, IComponent => factory.GetComponentFromFactory<T>();

    public static ISystem? GetSystemFromFactory(int hashCodeType) => factory.GetSystemFromFactory(hashCodeType);

    /// <summary>Subscribes the system to its commands and sets its marked members, depending on its actual type.</summary>
    public static void BindSystem<T>(ref T system) where T : ISystem => systemsSetters[system.GetType()].BindSystem(system);

    public static void UnBindSystem<T>(T system) where T : ISystem => systemsSetters[system.GetType()].UnBindSystem(system);

    private static class InfoOf<T>
    {
        public static readonly ComponentMaskAndIndex? Value = typeToHash.TryGetValue(typeof(T), out var hash) ? mapIndexes[hash] : null;
    }
}
