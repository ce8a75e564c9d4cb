namespace ZeltFramework.Core;

// Providers of saved forms that are registered by other code.
public sealed partial class ResolversMap
{
    private readonly Dictionary<Type, IResolverProvider> resolverProviders = [];

    public void AddResolverProvider<Resolver, Data>(IResolverProvider<Resolver, Data> provider) => resolverProviders[typeof(Resolver)] = provider;

    /// <summary>The object's saved form; empty when the object is null or no provider is registered for it.</summary>
    public Resolver? GetResolver<Resolver, Data>(Data? obj)
    {
        if (obj is null)
            ZeltDebug.LogError("null object on argument");
        else if (resolverProviders.GetValueOrDefault(typeof(Resolver)) is IResolverProvider<Resolver, Data> provider)
            return provider.GetDataContainer(obj);
        else
            ZeltDebug.LogError($"we dont have resolver provider for {typeof(Resolver).Name} check codogen first");
        return default;
    }
}

public interface IResolverProvider;

/// <summary>Creates the saved form of one kind of object.</summary>
public interface IResolverProvider<out Resolver, in Data> : IResolverProvider
{
    Resolver GetDataContainer(Data obj);
}
