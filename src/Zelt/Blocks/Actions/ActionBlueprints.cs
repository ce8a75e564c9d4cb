using ZeltFramework.Engine;

namespace Components;

// With these, documents can write the action itself: { "type": "ShowHideUIAction", its fields }.

public sealed class ExecuteStrategyByIDActionBlueprint : ActionBluePrint<ExecuteStrategyByIDAction>;

public sealed class SetAnimationBooleanBlueprint : ActionBluePrint<SetAnimationBoolean>;

public sealed class SetAnimationTriggerBlueprint : ActionBluePrint<SetAnimationTrigger>;

public sealed class ShowHideUIActionBlueprint : ActionBluePrint<ShowHideUIAction>;
