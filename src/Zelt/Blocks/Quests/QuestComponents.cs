using ZeltFramework.Core;

namespace Components;

[Documentation("Quests", "Which quest the entity is")]
[Feature("Quest")]
public sealed class QuestInfoComponent : BaseComponent
{
    public QuestDataInfo QuestDataInfo;

    /// <summary>The quests that must be finished before this one.</summary>
    public RequiredQuest[] RequiredQuestsForStart = [];
}

[Documentation("Quests", "Zelt", "The quests that the entity manages")]
[Feature("Quests")]
public sealed class QuestsHolderComponent : BaseComponent
{
    public QuestsHolderBluePrint QuestsHolderBluePrint = null!;
}

[Documentation("DailyQuests", "Quests", "Zelt", "The quests among which those of a day are chosen")]
[Feature("Quests")]
public sealed class DailyQuestsHolderComponent : BaseComponent
{
    public QuestsHolderBluePrint QuestsHolderBluePrint = null!;
}

[Documentation("DailyQuests", "Quests", "Which quests of the day have begun")]
[Feature("Quests")]
public sealed class DailyQuestsStateComponent : BaseComponent
{
    public HashSet<int> ActiveStages { get; } = [];
    public HashSet<int> ActiveGroups { get; } = [];
    public List<AliveEntity> ActiveQuests { get; } = [];
}
