using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Quests", "What has begun of the quests and is not finished")]
[Feature("Quests")]
public sealed class QuestsStateComponent : BaseComponent, ISavebleComponent, IAfterSerializationComponent, IDirty
{
    // They came with a snapshot and become entities as soon as the manager has started.
    private List<QuestDataInfo> waiting = [];

    [Field(0)] public HashSet<QuestStageInfo> ActiveStages { get; set; } = [];
    [Field(1)] public HashSet<QuestGroupInfo> ActiveGroups { get; set; } = [];

    /// <summary>The entities of the quests.</summary>
    public List<AliveEntity> ActiveQuests { get; } = [];

    /// <summary>Active quests whose entities are still to come.</summary>
    public HashSet<QuestDataInfo> StartingQuests { get; } = [];

    /// <summary>What a snapshot keeps of the quests. Those that were made while the game ran stay out.</summary>
    [Field(2)]
    public List<QuestDataInfo> QuestIndeces
    {
        get =>
        [
            .. waiting,
            .. ActiveQuests
                .Where(quest => quest.IsAlive && !quest.Entity.ContainsMask<RunTimeQuestTagComponent>())
                .Select(quest => quest.Entity!.GetComponent<QuestInfoComponent>().QuestDataInfo),
        ];
        set => waiting = value;
    }

    public bool IsDirty { get; set; }

    public override void AfterInit() => MakeWaiting();

    public void AfterSync()
    {
        ActiveQuests.Clear();
        StartingQuests.Clear();
        if (IsAlive && Owner.IsInited)
            MakeWaiting();
    }

    public bool IsActiveQuest(QuestDataInfo info) => StartingQuests.Contains(info) || IsActiveQuest(info, out _);

    /// <summary>False also while the quest's entity is still to come.</summary>
    public bool IsActiveQuest(QuestDataInfo info, [NotNullWhen(true)] out Entity? activeQuest)
    {
        activeQuest = ActiveQuests.Find(quest => quest.IsAlive && quest.Entity.GetContainerIndex() == info.QuestContainerIndex);
        return activeQuest is not null;
    }

    public bool IsActiveAndReadyForManualCompleteQuest(QuestDataInfo info) =>
        IsActiveQuest(info, out var quest) && quest.ContainsMask<QuestCompletedTagComponent>();

    /// <summary>Makes the quest's entity. It is active before it starts, for it may be over at once.</summary>
    public AliveEntity Begin(QuestData questData)
    {
        var entity = questData.QuestContainer.GetEntity(Owner.World);
        var quest = entity.GetAliveEntity();
        ActiveQuests.Add(quest);
        entity.Init();
        return quest;
    }

    private void MakeWaiting()
    {
        if (waiting.Count == 0 || !Owner.TryGetComponent(out QuestsHolderComponent? holder))
            return;

        // One that is over at once has the manager look for more to start.
        StartingQuests.UnionWith(waiting);
        foreach (var info in waiting)
        {
            if (holder.QuestsHolderBluePrint.GetGroup(info)?.GetDataByContainerIndex(info.QuestContainerIndex) is { } quest)
                Begin(quest);
            else
                ZeltDebug.LogError($"we dont have quest container for index {info.QuestContainerIndex}");
            StartingQuests.Remove(info);
        }

        waiting = [];
    }
}
