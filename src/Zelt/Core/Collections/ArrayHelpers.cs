namespace ZeltFramework.Core;

public static class ArrayHelpers
{
    /// <summary>Replaces the array by a longer one with the same elements at its start.</summary>
    public static void Grow<T>(ref T[] array, int newSize)
    {
        var grown = new T[newSize];
        Array.Copy(array, grown, array.Length);
        array = grown;
    }

    /// <summary>The first equal element among the first <paramref name="calculatedLenght"/>, or -1.</summary>
    public static int IndexOf<T>(T[] array, T value, IEqualityComparer<T> comparer, int calculatedLenght)
    {
        for (var i = 0; i < calculatedLenght; i++)
            if (comparer.Equals(array[i], value))
                return i;

        return -1;
    }

    public static int IndexOfUnsafeInt(int[] array, int value) => Array.IndexOf(array, value);

    public static int IndexOfUnsafeUShort(ushort[] array, ushort value) => Array.IndexOf(array, value);
}
