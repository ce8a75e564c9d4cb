using Systems;
using ZeltFramework.Core;

namespace Components;

[Documentation("Quests", "On a quest's entity: the quest's address")]
[Feature("Quest")]
public sealed class QuestInfoComponent : BaseComponent
{
    public QuestDataInfo QuestDataInfo;

    /// <summary>Not read: the quest waits for those in <see cref="QuestData.RequiredQuestsForStart"/>.</summary>
    public RequiredQuest[] RequiredQuestsForStart = [];
}

public abstract class BaseQuestsHolderComponent : BaseComponent
{
    public QuestsHolderBluePrint QuestsHolderBluePrint = null!;

    /// <summary>Returns the tree of quests once it may be used.</summary>
    public Task<QuestsHolderBluePrint> GetQuestsHolder() => Owner.World.GetSingleSystem<AssetService>()!.GetAsset(QuestsHolderBluePrint);

    public void ChangeQuests(QuestsHolderBluePrint quests) => QuestsHolderBluePrint = quests;
}

[Documentation("Quests", "Zelt", "The quests that the entity manages")]
[Feature("Quests")]
public sealed class QuestsHolderComponent : BaseQuestsHolderComponent;

[Documentation("DailyQuests", "Quests", "Zelt", "The quests from which those of each day are chosen; no system does that")]
[Feature("Quests")]
public sealed class DailyQuestsHolderComponent : BaseQuestsHolderComponent;

[Documentation("DailyQuests", "Quests", "The daily quest stages, groups and quests that are running; no system fills it")]
[Feature("Quests")]
public sealed class DailyQuestsStateComponent : BaseComponent
{
    public HashSet<int> ActiveStages { get; } = [];
    public HashSet<int> ActiveGroups { get; } = [];
    public List<AliveEntity> ActiveQuests { get; } = [];
}
