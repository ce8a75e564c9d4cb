namespace ZeltFramework.Core;

public readonly struct JobResult<T>(bool isAborted, T result) where T : struct, IZeltJob
{
    public readonly bool IsAborted = isAborted;

    /// <summary>The job as it ended.</summary>
    public readonly T Result = result;
}
