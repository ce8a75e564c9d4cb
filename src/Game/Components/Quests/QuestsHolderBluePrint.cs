using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A tree of quests: stages with groups, and groups with quests. Every stage and group stands at the place of its index.</summary>
public sealed class QuestsHolderBluePrint : Asset
{
    public int QuestsHolderIndex;
    public QuestStage[] QuestStages = [];

    /// <summary>The group of that address, or null.</summary>
    public QuestGroup? GetGroup(QuestGroupInfo info) =>
        QuestStages.ElementAtOrDefault(info.QuestStageIndex)?.QuestsGroups.ElementAtOrDefault(info.QuestGroupIndex);
}

public sealed class QuestStage
{
    public QuestStageInfo QuestStageInfo;

    /// <summary>The stage begins when all of them hold.</summary>
    public PredicateBluePrint[] Predicates = [];
    public QuestGroup[] QuestsGroups = [];
}

public sealed class QuestGroup
{
    public QuestGroupInfo GroupQuestInfo;

    /// <inheritdoc cref="QuestStage.Predicates"/>
    public PredicateBluePrint[] Predicates = [];
    public QuestData[] QuestDatas = [];

    public QuestData? GetDataByContainerIndex(int containerIndex) =>
        Array.Find(QuestDatas, quest => quest.QuestDataInfo.QuestContainerIndex == containerIndex);
}

public sealed class QuestData
{
    public QuestDataInfo QuestDataInfo;

    /// <summary>The quests that must be finished before this one.</summary>
    public RequiredQuest[] RequiredQuestsForStart = [];
    public PredicateBluePrint[] Predicates = [];
    public required EntityContainer QuestContainer;

    /// <summary>It never starts by itself.</summary>
    public bool IsManualyStarted;
}

public struct RequiredQuest
{
    public QuestDataInfo QuestDataInfo;
    public int QuestContainerIndex;
}
