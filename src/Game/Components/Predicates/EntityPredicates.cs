using Helpers;
using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Always true without a target, and for a component type that there isn't.</summary>
[MessagePackObject]
public sealed class HasComponentPredicate : IPredicate
{
    [Key(0)] public Contains entityShouldContain;

    /// <summary>The name hash of the component's type.</summary>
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

/// <summary>True for a target that has no timers at all.</summary>
[MessagePackObject]
public sealed class IsHaveTimerPredicate : IPredicate
{
    /// <summary>The hash of the timer's identifier.</summary>
    [Key(0), IdentifierDropDown(nameof(TimerIdentifier))] public int TimerIndex;

    public bool IsReady(Entity? target, Entity? owner) =>
        !target!.TryGetComponent(out TimersHolderComponent? timers) || timers.IsContainsTimer(TimerIndex);
}

[MessagePackObject]
public sealed class IsAbilityNotInProgressPredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) => !target!.ContainsMask<AbilityInProgressTagComponent>();
}

[MessagePackObject]
public sealed class IsNeededStatePredicate : IPredicate
{
    [Key(0), MessagePackFormatter(typeof(IdentifierFormatter<GameStateIdentifier>))] public GameStateIdentifier state = null!;

    public bool IsReady(Entity? target, Entity? owner) => EntityManager.GetSingleComponent<GameStateComponent>()!.IsNeededState(state.Id);
}

[MessagePackObject]
public sealed class IsFalsePredicate : IPredicate
{
    [Key(0), MessagePackFormatter(typeof(PredicateBluePrintFormatter))] public PredicateBluePrint predicate = null!;

    public bool IsReady(Entity? target, Entity? owner) => !predicate.GetPredicate.IsReady(target, owner);
}

/// <summary>Never true: the quest waits for somebody to start it.</summary>
[MessagePackObject]
public sealed class QuestManualStartPredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) => false;
}
