using ZeltFramework.Core;

namespace Components;

[Documentation("Quests", "Tag", "A quest")]
[RequiredAtContainer(typeof(NameComponent), typeof(PredicatesComponent))]
[Feature("Quest")]
public sealed class QuestTagComponent : BaseComponent;

[Documentation("Quests", "Tag", "Marks a quest that only starts by command; what counts is QuestData.IsManualyStarted")]
public sealed class QuestManualStartTagComponent : BaseComponent;

[Documentation("Quests", "Tag", "The quest is not saved while it runs; no system adds this tag")]
public sealed class RunTimeQuestTagComponent : BaseComponent;

[Documentation("Quests", "Tag", "The quest has reached its goal and waits for a command to complete it; no system adds it")]
public sealed class QuestCompletedTagComponent : BaseComponent;
