namespace ZeltFramework.Core;

/// <summary>
/// Requests for a T that one system of the world answers at once; a request may come with a command
/// U. Generated code adds and removes the answering systems.
/// </summary>
public partial class World
{
    // One for each type of request that was used in this world.
    private readonly HashSet<RequestProvider> requestProcessors = [];

    /// <summary>Throws when no system of the world answers this request.</summary>
    public T Request<T>() => Own(RequestProviderService<T>.ProcessorsToWorld).Request();

    public T Request<T, U>(U data) where U : struct, ICommand => Own(RequestProviderService<T, U>.ProcessorsToWorld).Request(data);

    /// <summary>Throws when a system answers this request already.</summary>
    public void AddRequestProvider<T>(IRequestProvider<T> requestProcessor) =>
        Own(RequestProviderService<T>.ProcessorsToWorld).AddRequestProcessor(requestProcessor);

    public void AddRequestProvider<T, U>(IRequestProvider<T, U> requestProcessor) where U : struct, ICommand =>
        Own(RequestProviderService<T, U>.ProcessorsToWorld).AddRequestProcessor(requestProcessor);

    /// <summary>False when no system, or another one, answers this request.</summary>
    public bool RemoveRequestProvider<T>(IRequestProvider<T> requestProcessor) =>
        Own(RequestProviderService<T>.ProcessorsToWorld).RemoveRequestProcessor(requestProcessor);

    public bool RemoveRequestProvider<T, U>(IRequestProvider<T, U> requestProcessor) where U : struct, ICommand =>
        Own(RequestProviderService<T, U>.ProcessorsToWorld).RemoveRequestProcessor(requestProcessor);

    /// <summary>From now on no system answers this request.</summary>
    public void RemoveRequestProcessor<T>() => Own(RequestProviderService<T>.ProcessorsToWorld).RemoveRequestProcessor();

    public void RemoveRequestProvider<T, U>() where U : struct, ICommand =>
        Own(RequestProviderService<T, U>.ProcessorsToWorld).RemoveRequestProcessor();

    private TService Own<TService>(WorldTable<TService> services) where TService : RequestProvider, new()
    {
        // When this world has ended, its index may belong to another one, whose systems must neither answer nor be removed.
        if (!IsAlive)
            return new();

        var service = services.FindOrAdd(Index);
        requestProcessors.Add(service);
        return service;
    }

    private void DisposeRequestProviders()
    {
        // A copy, since a system may request something when it is disposed.
        foreach (var provider in requestProcessors.ToArray())
            provider.Dispose();
    }
}
