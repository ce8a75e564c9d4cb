using Components;
using ZeltFramework.Core;

namespace Commands;

[Documentation("Quests", "Global",
    "Starts all quests whose stage, group and required quests allow it, except those that only start by command")]
public struct CheckQuestsGlobalCommand : IGlobalCommand;

[Documentation("Quests", "Global", "A quest is completed, and its rewards are paid")]
public struct QuestCompleteGlobalCommand : IGlobalCommand
{
    public Entity Quest;
}

/// <remarks>The world gets this command first, then the quest's own entity, which gives the rewards.</remarks>
[Documentation("Quests", "Complete this quest now, if its own predicates hold")]
public struct ForceCompleteQuestCommand : IGlobalCommand
{
    public QuestDataInfo QuestDataInfo;
    public Entity? From;
    public Entity? To;
}

[Documentation("Quests", "Start this quest now, whatever its conditions")]
public struct ForceStartQuestCommand : IGlobalCommand
{
    public QuestDataInfo QuestDataInfo;
    public AliveEntity From;
    public AliveEntity To;
}

/// <remarks>Both entities are empty when the quest was started by a check and not by another entity.</remarks>
[Documentation("Quests", "To a new quest: begin")]
public struct StartQuestCommand : ICommand
{
    public AliveEntity From;
    public AliveEntity To;
}

[Documentation("Quests", "we send this command to active quests, for updating their states")]
public struct UpdateQuestGlobalCommand : IGlobalCommand;

/// <summary>The commands that the system for quests reacts to.</summary>
public interface IQuestSystem : IReactGlobalCommand<UpdateQuestGlobalCommand>, IReactGlobalCommand<QuestCompleteGlobalCommand>,
    IReactGlobalCommand<CheckQuestsGlobalCommand>, IReactGlobalCommand<ForceCompleteQuestCommand>,
    IReactGlobalCommand<ForceStartQuestCommand>;
