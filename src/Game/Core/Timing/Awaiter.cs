using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace ZeltFramework.Core;

/// <summary>What an <see cref="AwaiterProcessor"/> polls.</summary>
public interface IAwaiter
{
    bool IsCompleted { get; }

    /// <summary>When complete: resumes everyone who waits and tells true.</summary>
    bool TryFinalize();
}

/// <summary>
/// Resumes whoever awaits it on the thread that made it, at that thread's next poll after its completion. Any thread may
/// complete it.
/// </summary>
public class Awaiter : IAwaiter, INotifyCompletion
{
    private readonly Queue<Action> continuations = new();
    private volatile bool isCompleted;
    private ExceptionDispatchInfo? failure;

    public Awaiter()
    {
        AwaitersService.RegisterAwaiter(this);
    }

    public virtual bool IsCompleted => isCompleted;

    public void Complete() => isCompleted = true;

    public void ThrowException(Exception exception)
    {
        failure = ExceptionDispatchInfo.Capture(exception);
        isCompleted = true;
    }

    public void OnCompleted(Action continuation) => continuations.Enqueue(continuation);

    public Awaiter GetAwaiter() => this;

    public bool GetResult()
    {
        failure?.Throw();
        return isCompleted;
    }

    public bool TryFinalize()
    {
        if (!IsCompleted)
            return false;

        // Off the list first: one that throws must not run again at the next poll, which goes on with those behind it.
        while (continuations.TryDequeue(out var resume))
            resume();

        return true;
    }
}
