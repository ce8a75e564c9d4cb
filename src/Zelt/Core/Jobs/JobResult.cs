namespace ZeltFramework.Core;

public readonly struct JobResult<T>(bool isAborted, T result) where T : struct, IZeltJob
{
    public readonly bool IsAborted = isAborted;

    /// <summary>The job with the fields that it had at its end.</summary>
    public readonly T Result = result;
}
