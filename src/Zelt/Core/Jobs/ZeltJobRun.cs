using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace ZeltFramework.Core;

/// <summary>
/// Runs one job, and can be awaited. Afterwards the runner is used for other jobs of the same type, so keep a <see cref="JobAlive{T}"/>
/// instead if you need it for longer. A job that throws ends, and the exception goes to the code that awaits it.
/// </summary>
public sealed class ZeltJobRun<T>(IZeltJobRunPooler jobRunPooler) : IJobProcessor, INotifyCompletion where T : struct, IZeltJob
{
    public T Job;

    private bool abortOperation;
    private ExceptionDispatchInfo? failure;
    private Action? continuations;

    public Type Key { get; } = typeof(T);

    /// <summary>Goes up each time the runner is released.</summary>
    public int Generation { get; private set; }

    public bool IsCompleted => failure is not null || Job.IsComplete();

    public bool IsAborted => abortOperation;

    /// <summary>Called once when the job ends, after the code that awaits it. A job that threw is reported as aborted.</summary>
    public event Action<JobResult<T>>? OnComplete;

    /// <summary>Ends the job at its next update without running it again.</summary>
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

    /// <summary>The job with the fields that it had at its end. Rethrows the job's exception.</summary>
    public T GetResult()
    {
        failure?.Throw();
        return Job;
    }

    // When one callback throws, the others and the remaining jobs still have to run.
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

        var result = new JobResult<T>(abortOperation || failure is not null, Job);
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
