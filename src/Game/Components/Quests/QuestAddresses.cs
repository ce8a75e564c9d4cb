namespace Components;

/// <summary>Where a quest stands in the tree of quests. The container index is the hash of its template's name.</summary>
public record struct QuestDataInfo
{
    public int QuestsHolderIndex;
    public int QuestStageIndex;
    public int QuestGroupIndex;
    public int QuestContainerIndex;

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

public record struct QuestGroupInfo
{
    public int QuestGroupIndex;
    public int QuestStageIndex;
    public int QuestsHolderIndex;
}

public record struct QuestStageInfo
{
    public int QuestStageIndex;
    public int QuestsHolderIndex;
}
