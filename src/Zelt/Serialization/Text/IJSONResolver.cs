using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

public interface IJSONResolver;

/// <summary>The saved form of a value that is written as text.</summary>
public interface IJSONResolver<TypeToResolve, Resolver> : IJSONResolver, IResolver<Resolver, TypeToResolve>
    where Resolver : struct, IResolver<Resolver, TypeToResolve>;
