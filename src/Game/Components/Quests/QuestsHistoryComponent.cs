using ZeltFramework.Core;

namespace Components;

/// <remarks>With the last quest of a group the group stands for all of them, and with the last group of a stage the stage.</remarks>
[Documentation("Quests", "What is finished of the quests")]
public sealed class QuestsHistoryComponent : BaseComponent, ISavebleComponent
{
    public int Identifier;

    public HashSet<QuestStageInfo> CompletedStages { get; set; } = [];
    public HashSet<QuestGroupInfo> CompletedGroups { get; set; } = [];
    public HashSet<QuestDataInfo> CompletedQuests { get; set; } = [];

    public bool IsCompletedQuest(QuestDataInfo info) =>
        CompletedQuests.Contains(info) || CompletedGroups.Contains(info) || CompletedStages.Contains(info);
}
