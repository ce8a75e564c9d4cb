using ZeltFramework.Core;

namespace Components;

/// <summary>The quest was made while the game ran, and is not saved.</summary>
public sealed class RunTimeQuestTagComponent : BaseComponent;
