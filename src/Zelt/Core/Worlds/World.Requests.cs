namespace ZeltFramework.Core;

/// <summary>
/// Requests for a T that one system of the world answers at once; a request may come with a command
/// U. Generated code adds and removes the answering systems.
/// </summary>
/// <remarks>When this world has ended, its index may belong to another one, whose systems must neither answer nor be removed.</remarks>
public partial class World
{
    /// <summary>Throws when no system of the world answers this request.</summary>
    public T Request<T>() => IsAlive ? RequestProviderService<T>.Request(Index) : throw HasEnded();

    public T Request<T, U>(U data) where U : struct, ICommand =>
        IsAlive ? RequestProviderService<T, U>.Request(Index, data) : throw HasEnded();

    /// <summary>Throws when a system answers this request already.</summary>
    public void AddRequestProvider<T>(IRequestProvider<T> requestProcessor)
    {
        if (IsAlive)
            RequestProviderService<T>.AddRequestProcessor(Index, requestProcessor);
    }

    public void AddRequestProvider<T, U>(IRequestProvider<T, U> requestProcessor) where U : struct, ICommand
    {
        if (IsAlive)
            RequestProviderService<T, U>.AddRequestProcessor(Index, requestProcessor);
    }

    /// <summary>False when no system, or another one, answers this request.</summary>
    public bool RemoveRequestProvider<T>(IRequestProvider<T> requestProcessor) =>
        IsAlive && RequestProviderService<T>.ProcessorsToWorld.Find(Index)?.RemoveRequestProcessor(requestProcessor) == true;

    public bool RemoveRequestProvider<T, U>(IRequestProvider<T, U> requestProcessor) where U : struct, ICommand =>
        IsAlive && RequestProviderService<T, U>.ProcessorsToWorld.Find(Index)?.RemoveRequestProcessor(requestProcessor) == true;

    /// <summary>From now on no system answers this request.</summary>
    public void RemoveRequestProcessor<T>()
    {
        if (IsAlive)
            RequestProviderService<T>.RemoveRequestProcessor(Index);
    }

    public void RemoveRequestProvider<T, U>() where U : struct, ICommand
    {
        if (IsAlive)
            RequestProviderService<T, U>.RemoveRequestProcessor(Index);
    }

    private static InvalidOperationException HasEnded() => new("nobody answers requests in a world that has ended");
}
