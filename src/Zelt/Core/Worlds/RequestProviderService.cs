namespace ZeltFramework.Core;

/// <summary>The system that answers one world's requests for a T.</summary>
public sealed class RequestProviderService<T> : RequestProvider
{
    public static readonly WorldTable<RequestProviderService<T>> ProcessorsToWorld = new();

    public static void AddRequestProcessor(int index, IRequestProvider<T> react) =>
        ProcessorsToWorld.FindOrAdd(index).AddRequestProcessor(react);

    public static void RemoveRequestProcessor(int index) => ProcessorsToWorld.Find(index)?.RemoveRequestProcessor();

    public static T Request(int worldIndex) => ProcessorsToWorld.FindOrAdd(worldIndex).Request();

    public T Request() => ((IRequestProvider<T>)RequestProcessor).Request();
}

/// <summary>The system that answers one world's requests for a T that come with a command U.</summary>
public sealed class RequestProviderService<T, U> : RequestProvider where U : struct, ICommand
{
    public static readonly WorldTable<RequestProviderService<T, U>> ProcessorsToWorld = new();

    public static void AddRequestProcessor(int index, IRequestProvider<T, U> react) =>
        ProcessorsToWorld.FindOrAdd(index).AddRequestProcessor(react);

    public static void RemoveRequestProcessor(int index) => ProcessorsToWorld.Find(index)?.RemoveRequestProcessor();

    public static T Request(int worldIndex, U command) => ProcessorsToWorld.FindOrAdd(worldIndex).Request(command);

    public T Request(U command) => ((IRequestProvider<T, U>)RequestProcessor).Request(command);
}
