namespace ZeltFramework.Core;

/// <summary>
/// Requests for a T that one system of the world answers at once; a request may come with a command
/// U. Generated code adds and removes the answering systems.
/// </summary>
public partial class World
{
    // By the provider's interface, so that requests with and without a command are kept apart.
    private readonly Dictionary<Type, ISystem> requestProcessors = [];

    /// <summary>Throws when no system of the world answers this request.</summary>
    public T Request<T>() => ProviderFor<IRequestProvider<T>>().Request();

    public T Request<T, U>(U data) where U : struct, ICommand => ProviderFor<IRequestProvider<T, U>>().Request(data);

    public void AddRequestProvider<T>(IRequestProvider<T> requestProcessor)
    {
        if (!requestProcessors.TryAdd(typeof(IRequestProvider<T>), requestProcessor))
            throw new InvalidOperationException($"processor alrdy setted {typeof(T).Name}");
    }

    public void AddRequestProvider<T, U>(IRequestProvider<T, U> requestProcessor) where U : struct, ICommand
    {
        if (!requestProcessors.TryAdd(typeof(IRequestProvider<T, U>), requestProcessor))
            throw new InvalidOperationException($"processor alrdy setted {typeof(T).Name} {typeof(U).Name}");
    }

    /// <summary>False when no system, or another one, answers this request.</summary>
    public bool RemoveRequestProvider<T>(IRequestProvider<T> requestProcessor) =>
        RemoveRequestProvider(typeof(IRequestProvider<T>), requestProcessor);

    public bool RemoveRequestProvider<T, U>(IRequestProvider<T, U> requestProcessor) where U : struct, ICommand =>
        RemoveRequestProvider(typeof(IRequestProvider<T, U>), requestProcessor);

    /// <summary>From now on no system answers this request.</summary>
    public void RemoveRequestProcessor<T>() => requestProcessors.Remove(typeof(IRequestProvider<T>));

    public void RemoveRequestProvider<T, U>() where U : struct, ICommand => requestProcessors.Remove(typeof(IRequestProvider<T, U>));

    private bool RemoveRequestProvider(Type request, ISystem requestProcessor) =>
        requestProcessors.TryGetValue(request, out var present)
        && ReferenceEquals(present, requestProcessor)
        && requestProcessors.Remove(request);

    private TProvider ProviderFor<TProvider>() where TProvider : class =>
        requestProcessors.TryGetValue(typeof(TProvider), out var provider)
            ? (TProvider)provider
            : throw new InvalidOperationException($"No system of world {Index} is an {typeof(TProvider)}");

    private void DisposeRequestProviders()
    {
        foreach (var provider in requestProcessors.Values)
        {
            // One system may answer several requests.
            if (!provider.IsDisposed)
                provider.Dispose();
        }

        requestProcessors.Clear();
    }
}
