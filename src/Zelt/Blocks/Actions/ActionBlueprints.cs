using ZeltFramework.Engine;

namespace Components;

// Lets documents write only the action's own name.

public sealed class ExecuteStrategyByIDActionBlueprint : ActionBluePrint<ExecuteStrategyByIDAction>;

public sealed class SetAnimationBooleanBlueprint : ActionBluePrint<SetAnimationBoolean>;

public sealed class SetAnimationTriggerBlueprint : ActionBluePrint<SetAnimationTrigger>;

public sealed class ShowHideUIActionBlueprint : ActionBluePrint<ShowHideUIAction>;
