using ZeltFramework.Core;

namespace Components;

[RequiredAtContainer(typeof(NameComponent), typeof(PredicatesComponent))]
public sealed class QuestTagComponent : BaseComponent;

/// <summary>The quest never starts by itself.</summary>
public sealed class QuestManualStartTagComponent : BaseComponent;

/// <summary>The quest was made while the game ran, and is not saved.</summary>
public sealed class RunTimeQuestTagComponent : BaseComponent;

/// <summary>The quest has reached its goal and waits for somebody to complete it.</summary>
public sealed class QuestCompletedTagComponent : BaseComponent;
