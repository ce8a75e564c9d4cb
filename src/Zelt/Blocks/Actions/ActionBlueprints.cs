using ZeltFramework.Engine;

namespace Components;

// Documents name the action alone.

public sealed class ExecuteStrategyByIDActionBlueprint : ActionBluePrint<ExecuteStrategyByIDAction>;

public sealed class SetAnimationBooleanBlueprint : ActionBluePrint<SetAnimationBoolean>;

public sealed class SetAnimationTriggerBlueprint : ActionBluePrint<SetAnimationTrigger>;

public sealed class ShowHideUIActionBlueprint : ActionBluePrint<ShowHideUIAction>;
