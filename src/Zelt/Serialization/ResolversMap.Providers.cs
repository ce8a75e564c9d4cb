namespace ZeltFramework.Core;

// Records that others than the game's own code know how to make.
public sealed partial class ResolversMap
{
    private readonly Dictionary<Type, IResolverProvider> resolverProviders = [];

    public void AddResolverProvider<Resolver, Data>(IResolverProvider<Resolver, Data> provider) => resolverProviders[typeof(Resolver)] = provider;

    /// <summary>The object's record; an empty one when there is no object, or nobody who makes such records.</summary>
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

/// <summary>Makes the records of one kind of object.</summary>
public interface IResolverProvider<out Resolver, in Data> : IResolverProvider
{
    Resolver GetDataContainer(Data obj);
}
