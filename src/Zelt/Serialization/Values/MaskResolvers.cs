using MessagePack;
using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

/// <summary>A component type, saved as the hash of its name.</summary>
[MessagePackObject]
public struct ZeltMaskResolver : IResolver<ZeltMaskResolver, ZeltMask>, IResolver<ZeltMaskResolver, int>
{
    [Key(0)] public int TypeHashCode;

    public static ZeltMaskResolver In(ZeltMask data) => In(data.TypeHashCode);

    public static ZeltMaskResolver In(int data) => new() { TypeHashCode = data };

    /// <summary>An unknown type is logged and changes nothing.</summary>
    public readonly void Out(ref ZeltMask data)
    {
        if (TypesMap.GetComponentInfo(TypeHashCode, out var known))
            data = known.ComponentsMask;
        else
            ZeltDebug.LogError($"zelt mask resolver contains wrong mask {TypeHashCode}");
    }

    public readonly void Out(ref int data) => data = TypeHashCode;
}

[MessagePackObject]
public struct FilterMaskResolver : IResolver<FilterMaskResolver, Filter>
{
    [Key(0)] public int Length;
    [Key(1)] public ZeltMaskResolver Mask1;
    [Key(2)] public ZeltMaskResolver Mask2;
    [Key(3)] public ZeltMaskResolver Mask3;
    [Key(4)] public ZeltMaskResolver Mask4;
    [Key(5)] public ZeltMaskResolver Mask5;
    [Key(6)] public ZeltMaskResolver Mask6;
    [Key(7)] public ZeltMaskResolver Mask7;

    public static FilterMaskResolver In(Filter data) => new()
    {
        Length = data.Lenght,
        Mask1 = ZeltMaskResolver.In(data.Mask01),
        Mask2 = ZeltMaskResolver.In(data.Mask02),
        Mask3 = ZeltMaskResolver.In(data.Mask03),
        Mask4 = ZeltMaskResolver.In(data.Mask04),
        Mask5 = ZeltMaskResolver.In(data.Mask05),
        Mask6 = ZeltMaskResolver.In(data.Mask06),
        Mask7 = ZeltMaskResolver.In(data.Mask07),
    };

    public readonly void Out(ref Filter data)
    {
        ReadOnlySpan<int> types =
        [
            Mask1.TypeHashCode, Mask2.TypeHashCode, Mask3.TypeHashCode, Mask4.TypeHashCode, Mask5.TypeHashCode, Mask6.TypeHashCode,
            Mask7.TypeHashCode,
        ];
        data = new(types[..Math.Clamp(Length, 0, types.Length)]);
    }
}
