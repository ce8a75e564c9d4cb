namespace ZeltFramework.Core;

/// <summary>
/// Sizes of hash tables. Each is one less than a power of two, so that a bitwise AND with it gives
/// the bucket; the table itself has one place more.
/// </summary>
public static class HashHelpers
{
    private static readonly int[] capacitySizes =
    [
        3, 15, 63, 255, 1023, 4095, 16383, 65535, 131071, 262143, 524287, 1048575, 2097151, 4194303, 8388607, 16777215, 33554431,
        67108863, 134217727, 268435455, 536870911, 1073741823,
    ];

    private static readonly int[] smallCapacitySizes =
    [
        3, 7, 15, 31, 63, 127, 255, 511, 1023, 2047, 4095, 16383, 65535, 131071, 262143, 524287, 1048575, 2097151, 4194303, 8388607,
        16777215, 33554431, 67108863, 134217727, 268435455, 536870911, 1073741823,
    ];

    public static int GetCapacity(int min) => AtLeast(min, capacitySizes);

    /// <summary>Like <see cref="GetCapacity"/>, but with smaller steps, for tables that stay small.</summary>
    public static int GetCapacitySmall(int min) => AtLeast(min, smallCapacitySizes);

    /// <summary>The next size for a table that is full with this many entries.</summary>
    public static int ExpandCapacity(int oldSize) => AtLeast(oldSize * 2L, capacitySizes);

    /// <inheritdoc cref="ExpandCapacity"/>
    public static int ExpandCapacitySmall(int oldSize) => AtLeast(oldSize * 2L, smallCapacitySizes);

    private static int AtLeast(long min, int[] sizes)
    {
        foreach (var size in sizes)
        {
            if (size >= min)
                return size;
        }

        throw new InvalidOperationException("Capacity is too big");
    }
}
