namespace ZeltFramework.Core;

/// <summary>Tells whether a runner still serves the job that it was taken for.</summary>
public readonly struct JobAlive<T>(ZeltJobRun<T>? currentJob) where T : struct, IZeltJob
{
    public readonly ZeltJobRun<T>? CurrentJob = currentJob;

    public readonly int Generation = currentJob?.Generation ?? 0;

    public bool IsAlive => CurrentJob != null && CurrentJob.Generation == Generation;
}
