using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

public interface IJSONResolver;

/// <summary>A record that is written as text.</summary>
public interface IJSONResolver<TypeToResolve, Resolver> : IJSONResolver, IResolver<Resolver, TypeToResolve>
    where Resolver : struct, IResolver<Resolver, TypeToResolve>;
