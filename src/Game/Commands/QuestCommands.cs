using Components;
using ZeltFramework.Core;

namespace Commands;

/// <summary>Starts every quest that has become possible.</summary>
public struct CheckQuestsGlobalCommand : IGlobalCommand;

public struct QuestCompleteGlobalCommand : IGlobalCommand
{
    public Entity Quest;
}

/// <summary>To the world: complete this quest. The quest's own entity gets the same command and pays its rewards.</summary>
public struct ForceCompleteQuestCommand : IGlobalCommand
{
    public QuestDataInfo QuestDataInfo;
    public Entity? From;
    public Entity? To;
}

public struct ForceStartQuestCommand : IGlobalCommand
{
    public QuestDataInfo QuestDataInfo;
    public AliveEntity From;
    public AliveEntity To;
}

/// <summary>To a new quest. Both are empty when the quest started because its time had come.</summary>
public struct StartQuestCommand : ICommand
{
    public AliveEntity From;
    public AliveEntity To;
}

/// <summary>To the world, which hands it on to every active quest.</summary>
public struct UpdateQuestGlobalCommand : IGlobalCommand;
