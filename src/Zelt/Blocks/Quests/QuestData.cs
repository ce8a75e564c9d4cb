using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Quests", "One quest of a group: what it needs, and the template that it is made from")]
public sealed class QuestData : IChecked
{
    public QuestDataInfo QuestDataInfo;

    /// <summary>The quests that must be finished before this one.</summary>
    public RequiredQuest[] RequiredQuestsForStart = [];
    public PredicateBluePrint[] Predicates = [];
    public required EntityContainer QuestContainer;

    /// <summary>It never starts by itself.</summary>
    public bool IsManualyStarted;

    // A quest that runs is known by its template, and one that is finished by the address in there.
    string? IChecked.Mistake =>
        QuestDataInfo.QuestContainerIndex != QuestContainer.ContainerIndex ? $"the address is not that of {QuestContainer.Name}"
        : QuestContainer.GetComponent<QuestInfoComponent>()?.QuestDataInfo != QuestDataInfo ? $"{QuestContainer.Name} has another address"
        : null;

    /// <summary>The quest's template as soon as it may be used.</summary>
    public Task<EntityContainer> GetContainer() => EntityManager.GetSingleSystem<AssetService>()!.GetAsset(QuestContainer);

    public bool IsRequiredCompleted(Entity questManager) => RequiredQuestHelper.IsQuestsReady(RequiredQuestsForStart, questManager);
}
