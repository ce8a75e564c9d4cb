using ZeltFramework.Engine;

namespace Predicates;

// With these, documents can write the predicate itself: { "type": "HasComponentPredicate", its fields }.

public sealed class HasComponentPredicateBlueprint : PredicateBluePrintContainer<HasComponentPredicate>;
public sealed class IsAbilityNotInProgressPredicateBlueprint : PredicateBluePrintContainer<IsAbilityNotInProgressPredicate>;
public sealed class IsFalsePredicateBlueprint : PredicateBluePrintContainer<IsFalsePredicate>;
public sealed class IsHaveTimerPredicateBlueprint : PredicateBluePrintContainer<IsHaveTimerPredicate>;
public sealed class IsNeededStatePredicateBlueprint : PredicateBluePrintContainer<IsNeededStatePredicate>;
public sealed class QuestManualStartPredicateBlueprint : PredicateBluePrintContainer<QuestManualStartPredicate>;
