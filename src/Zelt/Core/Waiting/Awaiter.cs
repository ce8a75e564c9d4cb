using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace ZeltFramework.Core;

/// <summary>Something awaited that an <see cref="AwaiterProcessor"/> checks regularly.</summary>
public interface IAwaiter
{
    bool IsCompleted { get; }

    /// <summary>If complete, continues the code that awaits it and returns true.</summary>
    bool TryFinalize();
}

/// <summary>
/// Can be completed on any thread. Code that awaits it continues on the thread that created it, at that thread's next check.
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

    /// <summary>Completes the awaiter with an exception, which is thrown in the code that awaits it.</summary>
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

        // Each continuation is removed before it runs: if it throws, the next check goes on with those after it.
        while (continuations.TryDequeue(out var resume))
            resume();

        return true;
    }

    protected void SetCompleted() => isCompleted = true;

    /// <summary>Whether the awaiter was completed explicitly. Throws its exception if it has one.</summary>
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

    /// <summary>False when the awaiter waited for a predicate, since it was then not completed explicitly.</summary>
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
