using System.Runtime.CompilerServices;

namespace ZeltFramework.Core;

/// <summary>Lets an async method return an <see cref="Awaiter"/>. The method itself runs like one that returns a task.</summary>
public struct AsyncBuilder(Awaiter awaiter)
{
    private AsyncTaskMethodBuilder routine;

    public readonly Awaiter Task => awaiter;

    public static AsyncBuilder Create() => new(new Awaiter());

    public void Start<TRoutine>(ref TRoutine body) where TRoutine : IAsyncStateMachine => routine.Start(ref body);

    public readonly void SetStateMachine(IAsyncStateMachine body)
    {
    }

    public void AwaitOnCompleted<TAwaited, TRoutine>(ref TAwaited awaited, ref TRoutine body)
        where TAwaited : INotifyCompletion where TRoutine : IAsyncStateMachine => routine.AwaitOnCompleted(ref awaited, ref body);

    public void AwaitUnsafeOnCompleted<TAwaited, TRoutine>(ref TAwaited awaited, ref TRoutine body)
        where TAwaited : ICriticalNotifyCompletion where TRoutine : IAsyncStateMachine =>
        routine.AwaitUnsafeOnCompleted(ref awaited, ref body);

    public readonly void SetResult() => awaiter.Complete();

    public readonly void SetException(Exception exception) => awaiter.ThrowException(exception);
}

/// <summary>Lets an async method return an <see cref="Awaiter{T}"/>.</summary>
public struct AsyncValueBuilder<T>(Awaiter<T> awaiter)
{
    private AsyncTaskMethodBuilder routine;

    public readonly Awaiter<T> Task => awaiter;

    public static AsyncValueBuilder<T> Create() => new(new Awaiter<T>());

    public void Start<TRoutine>(ref TRoutine body) where TRoutine : IAsyncStateMachine => routine.Start(ref body);

    public readonly void SetStateMachine(IAsyncStateMachine body)
    {
    }

    public void AwaitOnCompleted<TAwaited, TRoutine>(ref TAwaited awaited, ref TRoutine body)
        where TAwaited : INotifyCompletion where TRoutine : IAsyncStateMachine => routine.AwaitOnCompleted(ref awaited, ref body);

    public void AwaitUnsafeOnCompleted<TAwaited, TRoutine>(ref TAwaited awaited, ref TRoutine body)
        where TAwaited : ICriticalNotifyCompletion where TRoutine : IAsyncStateMachine =>
        routine.AwaitUnsafeOnCompleted(ref awaited, ref body);

    public readonly void SetResult(T result) => awaiter.Complete(result);

    public readonly void SetException(Exception exception) => awaiter.ThrowException(exception);
}
