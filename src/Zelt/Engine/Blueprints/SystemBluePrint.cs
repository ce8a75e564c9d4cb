using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>A template's entry for one system. An entity gets a new system of that type, without the values that are held here.</summary>
public abstract class SystemBaseBluePrint : Asset
{
    private int typeIndex;

    /// <summary>The held system itself. It belongs to no entity.</summary>
    public abstract ISystem GetSystem { get; }

    /// <summary>A copy of the held system.</summary>
    public abstract ISystem GetSystemInstance();

    /// <summary>The name hash of the system's type, by which the factory makes the entity's system.</summary>
    public int GetTypeIndex() => typeIndex != 0 ? typeIndex : typeIndex = IndexGenerator.GetIndexForType(GetSystem.GetType());
}

/// <summary>The generator writes one for each system.</summary>
public abstract class SystemBluePrint<T> : SystemBaseBluePrint where T : class, ISystem, new()
{
    [Stored] private T system = new();

    public override ISystem GetSystem => system;

    public override ISystem GetSystemInstance()
    {
        var copy = new T();
        CopyStoredFields(system, copy);
        return copy;
    }

    /// <inheritdoc cref="ComponentBluePrintContainer{T}.CopyStoredFields(T, T)"/>
    protected virtual void CopyStoredFields(T from, T to) => Written.CopyStoredFields(from, to);

    private static SystemBluePrint<T> Written =>
        field ??= (SystemBluePrint<T>)Activator.CreateInstance(new BluePrintsProvider().Systems[typeof(T)])!;
}
