namespace ZeltFramework.Core;

/// <summary>A mask for each component, with the component's name. The generator writes them from the list of components.</summary>
public static partial class ZeltMasks
{
    private static readonly ZeltMask dummy = new(999999, -9999999);

    /// <summary>The mask of no component.</summary>
    public static ref readonly ZeltMask Dummy => ref dummy;

    public static ZeltMask GetMask<T>() where T : IComponent => TypesMap.GetComponentInfo<T>().ComponentsMask;
}
