namespace Helpers;

public static class StructExtensions
{
    /// <summary>Both ends belong to the range.</summary>
    public static bool Contain(this Range range, float value) => range.Min <= value && value <= range.Max;
}
