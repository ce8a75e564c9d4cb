using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>A quest that has to be completed before another one can start.</summary>
public struct RequiredQuest : IChecked
{
    public QuestDataInfo QuestDataInfo;
    [EntityContainerIDDropDown(nameof(QuestTagComponent))] public int QuestContainerIndex;

    readonly string? IChecked.Mistake => QuestDataInfo.QuestContainerIndex == QuestContainerIndex ? null : "the address is that of another quest";
}

public static class RequiredQuestHelper
{
    public static bool IsQuestsReady(RequiredQuest[]? required, Entity questManager) =>
        required is not null &&
        Array.TrueForAll(required, quest => questManager.GetComponent<QuestsHistoryComponent>().IsCompletedQuest(quest.QuestDataInfo));
}
