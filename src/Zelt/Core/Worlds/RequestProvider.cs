namespace ZeltFramework.Core;

/// <summary>The system that answers one type of request in one world; there may be none.</summary>
public abstract class RequestProvider : IRequestProvider, IDisposable
{
    private ISystem? requestProcessor;

    private protected ISystem RequestProcessor =>
        requestProcessor ?? throw new InvalidOperationException($"no system of this world answers {RequestName}");

    // "Int32", or "Int32 QuestionCommand" when the request comes with a command.
    private string RequestName => string.Join(' ', GetType().GetGenericArguments().Select(static type => type.Name));

    /// <summary>Called when the world ends: disposes the system, too.</summary>
    public void Dispose()
    {
        // One system may answer several requests.
        if (requestProcessor is { IsDisposed: false })
            Hook.Call(requestProcessor, static system => system.Dispose());

        requestProcessor = null;
    }

    internal void AddRequestProcessor(ISystem react)
    {
        if (requestProcessor is not null)
            throw new InvalidOperationException($"processor alrdy setted {RequestName}");

        requestProcessor = react;
    }

    /// <summary>From now on no system answers.</summary>
    internal void RemoveRequestProcessor() => requestProcessor = null;

    /// <summary>False when no system, or another one, answers.</summary>
    internal bool RemoveRequestProcessor(ISystem react)
    {
        if (!ReferenceEquals(requestProcessor, react))
            return false;

        requestProcessor = null;
        return true;
    }
}
