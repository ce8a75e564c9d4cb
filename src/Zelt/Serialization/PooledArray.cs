using System.Buffers;

namespace ZeltFramework.Core;

/// <summary>
/// Bytes in an array from a pool. Call either <see cref="ToArray"/> or <see cref="Release"/>, and only once: both return the array to the
/// pool.
/// </summary>
public readonly struct PooledArray
{
    private const int UsualSize = 2048;

    /// <summary>The number of bytes in use, counted from the first.</summary>
    public readonly int Length;
    public readonly byte[] Data;

    private PooledArray(int length, int size)
    {
        Length = length;
        Data = ArrayPool<byte>.Shared.Rent(size);
    }

    /// <summary>False for the default value, which has no array.</summary>
    public bool IsValid => Data is not null;

    public static PooledArray GetPooledArray(int arraySize) => new(arraySize, arraySize);

    /// <param name="arraySize">The smallest size of the array; 0 for the default.</param>
    public static PooledArray GetPooledArrayCopyFromBuffer(ArrayBufferWriter<byte> arrayBufferWriter, int arraySize = 0)
    {
        var written = arrayBufferWriter.WrittenCount;
        var copy = new PooledArray(written, Math.Max(arraySize == 0 ? UsualSize : arraySize, written));
        arrayBufferWriter.WrittenSpan.CopyTo(copy.Data);
        return copy;
    }

    public byte[] ToArray()
    {
        var bytes = Data[..Length];
        Release();
        return bytes;
    }

    public void Release() => ArrayPool<byte>.Shared.Return(Data, clearArray: true);
}
