using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>The asset that holds one predicate. Everybody who uses the asset shares that predicate.</summary>
public abstract class PredicateBluePrint : Asset, IPredicateContainer
{
    public abstract IPredicate GetPredicate { get; }
}

/// <summary>Documents write the predicate itself: { "type": "HasComponentPredicate", its fields }.</summary>
public abstract class PredicateBluePrintContainer<T> : PredicateBluePrint where T : class, IPredicate, new()
{
    private readonly T predicate = new();

    public override IPredicate GetPredicate => predicate;

    protected override void Read(DocumentValue document) => document.Fill(predicate);
}
