using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>A small yes or no about a template, on behalf of an entity.</summary>
public interface IPredicateEntityContainer
{
    bool IsReady(EntityContainer target, Entity owner);
}

/// <summary>The asset that holds one of these.</summary>
public abstract class PredicateContainerBluePrint : Asset
{
    public abstract IPredicateEntityContainer GetPredicate { get; }
}
