using Commands;

namespace ZeltFramework.Core;

/// <summary>An ability without conditions, which reports each use to its own entity.</summary>
public abstract class BaseAbilityNoPredicatesSystem : BaseSystem, IActiveAbilitySystem
{
    public void CommandReact(ExecuteAbilityCommand command)
    {
        Execute(command.Owner, command.Target, command.Enabled);
        Owner.Command(new AbilityWasExecutedCommand { Ability = this, Enabled = command.Enabled });
    }

    public abstract void Execute(Entity? owner, Entity? target, bool enable);
}
