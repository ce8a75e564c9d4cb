using ZeltFramework.Engine;

namespace Predicates;

// Let documents write only the predicate's own name.

public sealed class HasComponentPredicateBlueprint : PredicateBluePrintContainer<HasComponentPredicate>;
public sealed class IsAbilityNotInProgressPredicateBlueprint : PredicateBluePrintContainer<IsAbilityNotInProgressPredicate>;
public sealed class IsFalsePredicateBlueprint : PredicateBluePrintContainer<IsFalsePredicate>;
public sealed class IsHaveTimerPredicateBlueprint : PredicateBluePrintContainer<IsHaveTimerPredicate>;
public sealed class IsNeededStatePredicateBlueprint : PredicateBluePrintContainer<IsNeededStatePredicate>;
public sealed class QuestManualStartPredicateBlueprint : PredicateBluePrintContainer<QuestManualStartPredicate>;
