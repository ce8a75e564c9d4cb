using ZeltFramework.Core;

namespace Components;

/// <summary>Which quest the entity is.</summary>
public sealed class QuestInfoComponent : BaseComponent
{
    public QuestDataInfo QuestDataInfo;

    /// <summary>The quests that must be finished before this one.</summary>
    public RequiredQuest[] RequiredQuestsForStart = [];
}

/// <summary>The quests that the entity manages.</summary>
public sealed class QuestsHolderComponent : BaseComponent
{
    public QuestsHolderBluePrint QuestsHolderBluePrint = null!;
}

public sealed class DailyQuestsHolderComponent : BaseComponent
{
    public QuestsHolderBluePrint QuestsHolderBluePrint = null!;
}

public sealed class DailyQuestsStateComponent : BaseComponent
{
    public HashSet<int> ActiveStages { get; } = [];
    public HashSet<int> ActiveGroups { get; } = [];
    public List<AliveEntity> ActiveQuests { get; } = [];
}
