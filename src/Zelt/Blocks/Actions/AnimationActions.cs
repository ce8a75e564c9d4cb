using Commands;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

// An ability has no animator of its own, so these actions animate its owner.

public sealed class SetAnimationBoolean : IAction
{
    public AnimatorParameterIdentifier TriggerParameter = null!;
    public bool Value;

    public void Action(Entity entity) =>
        AbilityOwnerComponent.OwnerOrSelf(entity)?.Command(new BoolAnimationCommand { Index = TriggerParameter.Id, Value = Value });
}

public sealed class SetAnimationTrigger : IAction
{
    public AnimatorParameterIdentifier TriggerParameter = null!;

    public void Action(Entity entity) =>
        AbilityOwnerComponent.OwnerOrSelf(entity)?.Command(new TriggerAnimationCommand { Index = TriggerParameter.Id });
}
