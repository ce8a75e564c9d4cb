using Commands;
using Components;

namespace ZeltFramework.Core;

/// <remarks>The predicates are not checked when the command says to ignore them, or when it switches the ability off.</remarks>
[Documentation("Abilities", "An ability that only acts while its predicates are true, and reports each use to its own entity")]
[RequiredAtContainer(typeof(AbilityOwnerComponent))]
public abstract class BaseAbilitySystem : BaseSystem, IActiveAbilitySystem
{
    /// <summary>The owner of this ability, which is not always the entity that uses it.</summary>
    protected AliveEntity AbilityOwner => Owner.TryGetComponent(out AbilityOwnerComponent? owned) ? owned.AbilityOwner : default;

    /// <summary>The <see cref="AbilityOwner"/> or, when there is none or it was destroyed, the ability itself.</summary>
    protected Entity OwnerOrAbility => AbilityOwner is { IsAlive: true, Entity: var owner } ? owner : Owner;

    public void CommandReact(ExecuteAbilityCommand command)
    {
        if (command.Enabled && !command.IgnorePredicates && !AbilityPredicateComponent.IsReady(Owner, command.Target, command.Owner))
            return;

        Execute(command.Owner, command.Target, command.Enabled);
        Owner.Command(new AbilityWasExecutedCommand { Ability = this, Enabled = command.Enabled });
    }

    public abstract void Execute(Entity? owner, Entity? target, bool enable);
}
