using System.Buffers;
using Systems;

namespace ZeltFramework.Core;

/// <summary>A buffer for writing once, from the game's <see cref="PoolingSystem"/>. Release it exactly once.</summary>
public struct PooledBuffer
{
    private ArrayBufferWriter<byte>? bufferWriter;

    private static PoolingSystem Pool => EntityManager.Default.PoolingSystem;

    public ArrayBufferWriter<byte> GetBufferWriter() => bufferWriter ??= Pool.GetArrayBuffer();

    public readonly void Release() => Pool.ReleaseArrayBuffer(bufferWriter!);
}
