using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace ZeltFramework.Core;

/// <summary>
/// Runs one job and can be awaited. After its end the runner serves other jobs of the type: keep a
/// <see cref="JobAlive{T}"/> where a reference outlives the job. A job that throws ends there, and its failure goes to
/// whoever awaits it.
/// </summary>
public sealed class ZeltJobRun<T>(IZeltJobRunPooler jobRunPooler) : IJobProcessor, INotifyCompletion where T : struct, IZeltJob
{
    public T Job;

    private bool abortOperation;
    private ExceptionDispatchInfo? failure;
    private Action? continuations;

    public Type Key { get; } = typeof(T);

    /// <summary>Grows with every release.</summary>
    public int Generation { get; private set; }

    public bool IsCompleted => failure != null || Job.IsComplete();

    public bool IsAborted => abortOperation;

    /// <summary>Called once at the job's end, after those who await it. A failed job counts as aborted here.</summary>
    public event Action<JobResult<T>>? OnComplete;

    /// <summary>Ends the job at its next update, without another step.</summary>
    public void AbortOperation() => abortOperation = true;

    public void Update()
    {
        try
        {
            if (!Job.IsComplete() && !abortOperation)
            {
                Job.Run();
                return;
            }
        }
        catch (Exception exception)
        {
            failure = ExceptionDispatchInfo.Capture(exception);
            ZeltDebug.LogError($"job {typeof(T).Name} failed: {exception}");
        }

        Complete();
        Release();
    }

    public void Release()
    {
        continuations = null;
        OnComplete = null;
        jobRunPooler.Release(this);
        Generation++;
    }

    public void Reset()
    {
        abortOperation = false;
        failure = null;
    }

    public void OnCompleted(Action continuation) => continuations += continuation;

    public ZeltJobRun<T> GetAwaiter() => this;

    /// <summary>The job as it ended. Throws what the job threw.</summary>
    public T GetResult()
    {
        failure?.Throw();
        return Job;
    }

    // A failing callback must not keep the others, or the runners behind this one, from going on.
    private void Complete()
    {
        foreach (var resume in Delegate.EnumerateInvocationList(continuations))
        {
            try
            {
                resume();
            }
            catch (Exception exception)
            {
                LogCallback(exception);
            }
        }

        if (OnComplete is null)
            return;

        var result = new JobResult<T>(abortOperation || failure != null, Job);
        foreach (var listener in Delegate.EnumerateInvocationList(OnComplete))
        {
            try
            {
                listener(result);
            }
            catch (Exception exception)
            {
                LogCallback(exception);
            }
        }
    }

    private static void LogCallback(Exception exception) =>
        ZeltDebug.LogError($"callback after job {typeof(T).Name} failed: {exception}");
}
