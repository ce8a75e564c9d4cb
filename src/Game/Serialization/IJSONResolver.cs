namespace ZeltFramework.Core;

/// <summary>A record of what the save keeps of an object.</summary>
public interface IJSONResolver<TypeToResolve, Resolver> where Resolver : struct, IJSONResolver<TypeToResolve, Resolver>
{
    static abstract Resolver In(TypeToResolve data);

    void Out(TypeToResolve data);
}
