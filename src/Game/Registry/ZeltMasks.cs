namespace ZeltFramework.Core;

/// <summary>One mask for each component of the list, named as the component. The generator writes them.</summary>
public static partial class ZeltMasks
{
    private static readonly ZeltMask dummy = new(999999, -9999999);

    /// <summary>The mask of no component.</summary>
    public static ref readonly ZeltMask Dummy => ref dummy;

    public static ZeltMask GetMask<T>() where T : IComponent => TypesMap.GetComponentInfo<T>().ComponentsMask;
}
