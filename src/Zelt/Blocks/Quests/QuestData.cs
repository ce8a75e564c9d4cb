using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Quests", "One quest of a group: what it needs, and the template that it is made from")]
public sealed class QuestData : IChecked
{
    public QuestDataInfo QuestDataInfo;

    /// <summary>The quests that have to be completed before this one can start.</summary>
    public RequiredQuest[] RequiredQuestsForStart = [];
    /// <summary>Not read: such conditions belong to stages and groups.</summary>
    public PredicateBluePrint[] Predicates = [];
    public required EntityContainer QuestContainer;

    /// <summary>Whether the quest only starts by command.</summary>
    public bool IsManualyStarted;

    // A running quest is found by its template, and a completed one by the address in the template. So both addresses must be the same.
    string? IChecked.Mistake =>
        QuestDataInfo.QuestContainerIndex != QuestContainer.ContainerIndex ? $"the address is not that of {QuestContainer.Name}"
        : QuestContainer.GetComponent<QuestInfoComponent>()?.QuestDataInfo != QuestDataInfo ? $"{QuestContainer.Name} has another address"
        : null;

    /// <summary>Returns the quest's template once it may be used.</summary>
    public Task<EntityContainer> GetContainer() => EntityManager.GetSingleSystem<AssetService>()!.GetAsset(QuestContainer);

    public bool IsRequiredCompleted(Entity questManager) => RequiredQuestHelper.IsQuestsReady(RequiredQuestsForStart, questManager);
}
