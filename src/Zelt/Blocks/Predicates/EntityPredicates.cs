using Components;
using Helpers;
using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Predicates;

/// <remarks>Always true without a target, or when there is no component type with this index.</remarks>
[Documentation("Predicates", "GameLogic", "The target has a component of this type or, with NotContain, has none")]
[MessagePackObject]
public sealed class HasComponentPredicate : IPredicate
{
    [Key(0)] public Contains entityShouldContain;

    /// <summary>The hash of the component type's name.</summary>
    [Key(1), ComponentIDDropDown] public int Index;

    public bool IsReady(Entity? target, Entity? owner)
    {
        if (target is null || !TypesMap.GetComponentInfo(Index, out _))
            return true;

        return entityShouldContain switch
        {
            Contains.Contain => target.ContainsMask(Index),
            Contains.NotContain => !target.ContainsMask(Index),
            _ => true,
        };
    }

    public enum Contains
    {
        Contain = 0,
        NotContain = 1,
    }
}

/// <remarks>True, too, for a target without a <see cref="TimersHolderComponent"/>.</remarks>
[Documentation("Predicates", "GameLogic", "This timer of the target is still running")]
[MessagePackObject]
public sealed class IsHaveTimerPredicate : IPredicate
{
    /// <summary>The hash of the timer's identifier.</summary>
    [Key(0), IdentifierDropDown(nameof(TimerIdentifier))] public int TimerIndex;

    public bool IsReady(Entity? target, Entity? owner) =>
        !target!.TryGetComponent(out TimersHolderComponent? timers) || timers.IsContainsTimer(TimerIndex);
}

[Documentation("Predicates", "Abilities", "The target, usually the ability itself, is not in the middle of an attack")]
[MessagePackObject]
public sealed class IsAbilityNotInProgressPredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) => !target!.ContainsMask<AbilityInProgressTagComponent>();
}

[Documentation("Predicates", "GameState", "The game is in this state")]
[MessagePackObject]
public sealed class IsNeededStatePredicate : IPredicate
{
    [Key(0), MessagePackFormatter(typeof(IdentifierFormatter<GameStateIdentifier>))] public GameStateIdentifier state = null!;

    public bool IsReady(Entity? target, Entity? owner) => EntityManager.GetSingleComponent<GameStateComponent>()!.IsNeededState(state.Id);
}

[Documentation("Predicates", "GameLogic", "The opposite of another predicate")]
[MessagePackObject]
public sealed class IsFalsePredicate : IPredicate
{
    [Key(0), MessagePackFormatter(typeof(PredicateBluePrintFormatter))] public PredicateBluePrint predicate = null!;

    public bool IsReady(Entity? target, Entity? owner) => !predicate.GetPredicate.IsReady(target, owner);
}

[Documentation("Quests", "GameLogic", "Never true: the quest only starts by command")]
[MessagePackObject]
public sealed class QuestManualStartPredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) => false;
}
