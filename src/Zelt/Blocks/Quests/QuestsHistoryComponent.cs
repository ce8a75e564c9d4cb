using ZeltFramework.Core;

namespace Components;

/// <remarks>With the last quest of a group the group stands for all of them, and with the last group of a stage the stage.</remarks>
[Documentation("Quests", "What is finished of the quests")]
[Feature("Quests")]
public sealed class QuestsHistoryComponent : BaseComponent, ISavebleComponent, IDirty
{
    public int Identifier;

    [Field(0)] public HashSet<QuestStageInfo> CompletedStages { get; set; } = [];
    [Field(1)] public HashSet<QuestGroupInfo> CompletedGroups { get; set; } = [];
    [Field(2)] public HashSet<QuestDataInfo> CompletedQuests { get; set; } = [];

    public bool IsDirty { get; set; }

    public bool IsCompletedQuest(QuestDataInfo info) =>
        CompletedQuests.Contains(info) || CompletedGroups.Contains(info) || CompletedStages.Contains(info);
}
