namespace ZeltFramework.Core;

public delegate ZeltMask GetMask();

public delegate ZeltMask MaskOperation(ZeltMask left, ZeltMask right);

public delegate bool ContainsMask(ref ZeltMask original, ref ZeltMask other);

public delegate bool GetMaskIsEqual(ref ZeltMask mask, object other);

public delegate int GetMaskHashCode(ref ZeltMask mask);

/// <summary>Optional operations on masks.</summary>
public interface IMaskProvider
{
    GetMask? Empty { get; }
    MaskOperation? GetPlus { get; }
    MaskOperation? GetMinus { get; }
    ContainsMask? Contains { get; }
    GetMaskIsEqual? GetMaskIsEqual { get; }
    GetMaskHashCode? GetMaskHashCode { get; }
}

/// <summary>Has none of the operations, since masks compare and hash themselves.</summary>
public sealed class MaskProvider : IMaskProvider
{
    public GetMask? Empty { get; private set; }
    public MaskOperation? GetPlus { get; private set; }
    public MaskOperation? GetMinus { get; private set; }
    public ContainsMask? Contains { get; private set; }
    public GetMaskIsEqual? GetMaskIsEqual { get; private set; }
    public GetMaskHashCode? GetMaskHashCode { get; private set; }
}
