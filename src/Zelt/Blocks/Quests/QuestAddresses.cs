using Helpers;
using MessagePack;

namespace Components;

/// <summary>The address of a quest: its place in the tree of quests, and its template.</summary>
[MessagePackObject]
public record struct QuestDataInfo
{
    [Key(0)] public int QuestsHolderIndex;
    [Key(1)] public int QuestStageIndex;
    [Key(2)] public int QuestGroupIndex;
    [Key(3), EntityContainerIDDropDown(nameof(QuestTagComponent))] public int QuestContainerIndex;

    public readonly bool Equals(QuestGroupInfo group) => group.Equals(this);

    public static implicit operator QuestGroupInfo(QuestDataInfo quest) => new()
    {
        QuestGroupIndex = quest.QuestGroupIndex,
        QuestStageIndex = quest.QuestStageIndex,
        QuestsHolderIndex = quest.QuestsHolderIndex,
    };

    public static implicit operator QuestStageInfo(QuestDataInfo quest) => new()
    {
        QuestStageIndex = quest.QuestStageIndex,
        QuestsHolderIndex = quest.QuestsHolderIndex,
    };

    public override readonly string ToString() =>
        $"QuestsHolderIndex: {QuestsHolderIndex}, QuestStageIndex: {QuestStageIndex}, " +
        $"QuestGroupIndex {QuestGroupIndex}, QuestContainerIndex{QuestContainerIndex}";
}

[MessagePackObject]
public record struct QuestGroupInfo
{
    [Key(0)] public int QuestGroupIndex;
    [Key(1)] public int QuestStageIndex;
    [Key(2)] public int QuestsHolderIndex;
}

[MessagePackObject]
public record struct QuestStageInfo
{
    [Key(0)] public int QuestStageIndex;
    [Key(1)] public int QuestsHolderIndex;
}
