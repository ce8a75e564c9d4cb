using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Quests only start with a check or a command. Completing a quest causes the next check.</remarks>
[Documentation("Quests", "Starts quests whose conditions are met, and records the completed ones")]
[Feature("Quests")]
public sealed class QuestsSystem : BaseSystem, IQuestSystem
{
    [Required] public QuestsHistoryComponent QuestsHistoryComponent = null!;
    [Required] public QuestsStateComponent QuestsStateComponent = null!;
    [Required] public QuestsHolderComponent QuestsHolderComponent = null!;

    private QuestsHolderBluePrint Holder => QuestsHolderComponent.QuestsHolderBluePrint;

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(CheckQuestsGlobalCommand command)
    {
        // All groups are checked before the first quest starts, since a quest that is completed at once changes what is active.
        var ready = new List<QuestData>();
        foreach (var stage in Holder.QuestStages)
        {
            if (!IsActive(stage))
                continue;

            foreach (var group in stage.QuestsGroups)
            {
                if (IsActive(group))
                    ready.AddRange(group.QuestDatas.Where(quest => !quest.IsManualyStarted && quest.IsRequiredCompleted(Owner)));
            }
        }

        foreach (var quest in ready)
            GameEngine.Current.MainThread.Forget(StartQuest(quest, default, addCompleteInfo: false));
    }

    public void CommandGlobalReact(UpdateQuestGlobalCommand command)
    {
        foreach (var quest in QuestsStateComponent.ActiveQuests.ToArray())
        {
            if (quest.IsAlive)
                quest.Entity.Command(command);
        }
    }

    public void CommandGlobalReact(ForceStartQuestCommand command)
    {
        if (Holder.TryGetQuestData(command.QuestDataInfo, out var quest))
        {
            var start = new StartQuestCommand { From = command.From, To = command.To };
            GameEngine.Current.MainThread.Forget(StartQuest(quest, start, addCompleteInfo: true));
        }
    }

    public void CommandGlobalReact(ForceCompleteQuestCommand command)
    {
        var quest = QuestsStateComponent.ActiveQuests.Find(quest => quest.IsAlive && InfoOf(quest.Entity) == command.QuestDataInfo);
        if (quest.IsAlive)
            quest.Entity.Command(command);
        else
            Owner.World.Command(new CheckQuestsGlobalCommand());
    }

    public void CommandGlobalReact(QuestCompleteGlobalCommand command)
    {
        QuestsStateComponent.ActiveQuests.RemoveAll(quest => !quest.IsAlive);
        // The command goes to all quest systems of the world, but only one of them has this quest.
        if (QuestsStateComponent.ActiveQuests.RemoveAll(quest => quest.Entity == command.Quest) == 0)
            return;

        var info = InfoOf(command.Quest);
        QuestsHistoryComponent.CompletedQuests.Add(info);
        if (Holder.GetGroup(info) is not { } group)
        {
            ZeltDebug.LogError($"we dont have questData for {info}");
            return;
        }

        if (Array.TrueForAll(group.QuestDatas, quest => QuestsHistoryComponent.CompletedQuests.Contains(quest.QuestDataInfo)))
        {
            QuestsHistoryComponent.CompletedGroups.Add(info);
            QuestsStateComponent.ActiveGroups.Remove(info);
            RemoveQuestsOfCompletedGroup(group);
        }

        CompleteStage(Holder.QuestStages[info.QuestStageIndex]);

        command.Quest.ZeltDestroyEndOfFrame();
        Owner.World.Command(new CheckQuestsGlobalCommand());
    }

    /// <summary>Does nothing for a quest that is active or completed.</summary>
    /// <param name="addCompleteInfo">Also makes the quest's stage and group active, whatever their conditions.</param>
    public async Task StartQuest(QuestData questData, StartQuestCommand startQuestCommand, bool addCompleteInfo)
    {
        var info = questData.QuestDataInfo;
        var state = QuestsStateComponent;
        if (state.IsActiveQuest(info) || QuestsHistoryComponent.IsCompletedQuest(info))
            return;

        state.StartingQuests.Add(info);
        try
        {
            await questData.GetContainer();

            // Meanwhile this entity may have been destroyed, or may have got other quests from a snapshot.
            if (!state.IsAlive || !state.StartingQuests.Contains(info))
                return;
        }
        finally
        {
            state.StartingQuests.Remove(info);
        }

        if (addCompleteInfo)
        {
            state.ActiveStages.Add(info);
            state.ActiveGroups.Add(info);
        }

        var quest = state.Begin(questData);
        if (quest.IsAlive)
            quest.Entity.Command(startQuestCommand);
        if (quest.IsAlive)
            Owner.World.Command(new AfterCommand<StartQuestCommand>());
    }

    private static QuestDataInfo InfoOf(Entity quest) => quest.GetComponent<QuestInfoComponent>().QuestDataInfo;

    /// <summary>A stage becomes active with the first check at which its conditions hold, and stays active until it is completed.</summary>
    private bool IsActive(QuestStage stage) =>
        !QuestsHistoryComponent.CompletedStages.Contains(stage.QuestStageInfo) &&
        (QuestsStateComponent.ActiveStages.Contains(stage.QuestStageInfo) ||
            stage.IsReady(Owner) && QuestsStateComponent.ActiveStages.Add(stage.QuestStageInfo));

    /// <inheritdoc cref="IsActive(QuestStage)"/>
    private bool IsActive(QuestGroup group) =>
        !QuestsHistoryComponent.CompletedGroups.Contains(group.GroupQuestInfo) &&
        (QuestsStateComponent.ActiveGroups.Contains(group.GroupQuestInfo) ||
            group.IsReady(Owner) && QuestsStateComponent.ActiveGroups.Add(group.GroupQuestInfo));

    private void RemoveQuestsOfCompletedGroup(QuestGroup group) =>
        QuestsHistoryComponent.CompletedQuests.RemoveWhere(quest => quest.Equals(group.GroupQuestInfo));

    /// <summary>Does nothing until all groups of the stage are completed.</summary>
    private void CompleteStage(QuestStage stage)
    {
        if (!Array.TrueForAll(stage.QuestsGroups, group => QuestsHistoryComponent.CompletedGroups.Contains(group.GroupQuestInfo)))
            return;

        foreach (var group in stage.QuestsGroups)
            QuestsHistoryComponent.CompletedGroups.Remove(group.GroupQuestInfo);
        QuestsHistoryComponent.CompletedStages.Add(stage.QuestStageInfo);
        QuestsStateComponent.ActiveStages.Remove(stage.QuestStageInfo);
    }
}
