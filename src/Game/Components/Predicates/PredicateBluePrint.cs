using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The asset that holds one predicate. Every list made from it shares that predicate.</summary>
public abstract class PredicateBluePrint : Asset, IPredicateContainer
{
    public abstract IPredicate GetPredicate { get; }
}
