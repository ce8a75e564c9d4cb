using Strategies;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Strategy", "Zelt", "The seconds for which a state still has to wait")]
public sealed class WaitStateComponent : BaseComponent
{
    public float CurrentWaitTimer = 1;
}

[Documentation("Strategy", "Zelt", "On an entity for which another entity, the StrategyOwner, runs its own graph; no code uses it")]
public sealed class StrategySideExecuteComponent : BaseComponent, IPoolableComponent
{
    [NonSerialized] public Entity? StrategyOwner;
    [NonSerialized] public Entity? StrategyTarget;
    [NonSerialized] public Entity? StrategyInitiation;
}

[BluePrint]
public sealed class UntilSuccessStrategyNodeComponent : BaseComponent
{
    public BaseDecisionNode? BaseDecisionNode { get; set; }
}

[Documentation("Strategy", "Zelt", "Debug information about the entity's behaviour graphs; no code fills it")]
public sealed class StateInfoComponent : BaseComponent
{
    public bool NeedInfo;
    public bool NeedClean;
    public int MaxCycles = 3;
    [NonSerialized] public int CurrentCycle;
    [NonSerialized] public List<BaseDecisionNode> StateStack = [];
}

/// <remarks>Added and removed entities are only applied with the next <see cref="UpdateCollection"/>.</remarks>
[Documentation("Strategy", "Zelt", "The entities that take part in one state; no code uses it")]
public sealed class StateDataComponent : BaseComponent
{
    private const int Room = 256;

    private readonly Queue<Entity> addQueue = new(Room);
    private readonly Queue<Entity> removeQueue = new(Room);
    private readonly List<Entity> onPause = new(Room);
    private readonly List<Entity> entitiesInCurrentState = [];

    public IReadOnlyList<Entity> EntitiesInCurrentState => entitiesInCurrentState;

    public StrategyState State { get; private set; }

    public string OwnerID => Owner.ID;

    public void AddToState(Entity entity) => addQueue.Enqueue(entity);

    public void RemoveFromState(Entity entity) => removeQueue.Enqueue(entity);

    public void UpdateCollection()
    {
        while (removeQueue.TryDequeue(out var leaving))
            entitiesInCurrentState.Remove(leaving);

        while (addQueue.TryDequeue(out var coming))
        {
            if (!entitiesInCurrentState.Contains(coming))
                entitiesInCurrentState.Add(coming);
        }
    }

    public void Pause(Entity entity)
    {
        if (entitiesInCurrentState.Remove(entity))
            onPause.Add(entity);
    }

    public void UnPause(Entity entity)
    {
        if (onPause.Remove(entity))
            entitiesInCurrentState.Add(entity);
    }

    public void ChangeState(StrategyState state) => State = state;
}
