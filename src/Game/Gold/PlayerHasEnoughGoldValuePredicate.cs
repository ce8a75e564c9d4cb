using Components;
using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Predicates;

[Documentation("Predicates", "Player", "The player has at least so much gold")]
[MessagePackObject]
public sealed class PlayerHasEnoughGoldValuePredicate : IPredicate
{
    [Key(0)] public int value;

    public bool IsReady(Entity? target, Entity? owner) => EntityManager.GetSingleComponent<PlayerGoldComponent>()!.Value >= value;
}

public sealed class PlayerHasEnoughGoldValuePredicateBlueprint : PredicateBluePrintContainer<PlayerHasEnoughGoldValuePredicate>;
