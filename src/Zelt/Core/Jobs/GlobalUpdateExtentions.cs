namespace ZeltFramework.Core;

public static class GlobalUpdateExtentions
{
    /// <summary>Runs the job in the default world.</summary>
    public static ZeltJobRun<T> RunJob<T>(this T job) where T : struct, IZeltJob => job.RunJob(EntityManager.Default);

    public static ZeltJobRun<T> RunJob<T>(this T job, World world) where T : struct, IZeltJob => world.GlobalUpdateSystem.RunJob(job);
}
