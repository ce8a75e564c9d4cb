namespace Helpers;

public static class StructExtensions
{
    /// <summary>Whether the value is in the range, including both ends.</summary>
    public static bool Contain(this Range range, float value) => range.Min <= value && value <= range.Max;
}
