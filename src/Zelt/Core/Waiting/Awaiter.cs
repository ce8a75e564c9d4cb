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
public abstract class BaseAwaiter : IAwaiter, INotifyCompletion
{
    private readonly Queue<Action> continuations = new();
    private volatile bool isCompleted;
    private ExceptionDispatchInfo? failure;

    protected BaseAwaiter()
    {
        AwaitersService.RegisterAwaiter(this);
    }

    public virtual bool IsCompleted => isCompleted;

    /// <summary>Completes it. Whoever awaits it gets the exception.</summary>
    public void ThrowException(Exception exception)
    {
        failure = ExceptionDispatchInfo.Capture(exception);
        isCompleted = true;
    }

    public void OnCompleted(Action continuation) => continuations.Enqueue(continuation);

    public bool TryFinalize()
    {
        if (!IsCompleted)
            return false;

        // Off the list first: one that throws must not run again at the next poll, which goes on with those behind it.
        while (continuations.TryDequeue(out var resume))
            resume();

        return true;
    }

    protected void SetCompleted() => isCompleted = true;

    /// <summary>Whether somebody has completed it. Throws what it failed with.</summary>
    protected bool HasEnded()
    {
        failure?.Throw();
        return isCompleted;
    }
}

/// <inheritdoc/>
[AsyncMethodBuilder(typeof(AsyncBuilder))]
public class Awaiter : BaseAwaiter
{
    public void Complete() => SetCompleted();

    public Awaiter GetAwaiter() => this;

    /// <summary>False for one that waits for a predicate, since nobody completes it.</summary>
    public bool GetResult() => HasEnded();
}

/// <inheritdoc/>
[AsyncMethodBuilder(typeof(AsyncValueBuilder<>))]
public sealed class Awaiter<T> : BaseAwaiter
{
    private T result = default!;

    public void Complete(T result)
    {
        this.result = result;
        SetCompleted();
    }

    public Awaiter<T> GetAwaiter() => this;

    public T GetResult() => HasEnded() ? result : throw new InvalidOperationException("there is no result yet");
}
