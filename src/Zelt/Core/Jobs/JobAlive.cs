namespace ZeltFramework.Core;

/// <summary>Tells whether a runner still runs the job for which it was remembered.</summary>
public readonly struct JobAlive<T>(ZeltJobRun<T>? currentJob) where T : struct, IZeltJob
{
    public readonly ZeltJobRun<T>? CurrentJob = currentJob;

    public readonly int Generation = currentJob?.Generation ?? 0;

    public bool IsAlive => CurrentJob is not null && CurrentJob.Generation == Generation;
}
