using Commands;
using Components;

namespace ZeltFramework.Core;

/// <remarks>A passive ability does not report its use.</remarks>
[Documentation("Abilities", "A passive ability, which can only be switched on while its predicates are true")]
public abstract class BasePassiveAbilitySystem : BaseSystem, IPassiveAbilitySystem
{
    public void CommandReact(ExecutePassiveAbilityCommand command)
    {
        if (command.Enabled && !AbilityPredicateComponent.IsReady(Owner, command.Target, command.Owner))
            return;

        Execute(command.Owner, command.Target, command.Enabled);
    }

    public abstract void Execute(Entity? owner, Entity? target, bool enable);
}
