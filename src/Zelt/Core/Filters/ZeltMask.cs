namespace ZeltFramework.Core;

/// <summary>Identifies a component type by its place in the registry, counted from 1, and by the hash of its name.</summary>
public struct ZeltMask(int index, int typeHashCode) : IEquatable<ZeltMask>
{
    public static readonly ZeltMask Empty;

    public int Index = index;
    public int TypeHashCode = typeHashCode;

    public readonly bool Equals(ZeltMask mask) => Index == mask.Index && TypeHashCode == mask.TypeHashCode;

    public override readonly bool Equals(object? obj) => obj is ZeltMask mask && Equals(mask);

    public override readonly int GetHashCode() => unchecked(Index * -1521134295 + TypeHashCode - 1825667933);
}

/// <summary>What the registry knows of a component type.</summary>
public sealed class ComponentMaskAndIndex
{
    public ZeltMask ComponentsMask { get; init; }
    public string ComponentName { get; init; } = "";
}
