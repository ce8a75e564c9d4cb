using Commands;

namespace ZeltFramework.Core;

public interface IAbility
{
    /// <summary>Applies the ability, or undoes what an earlier call applied. Owner and target may be null or destroyed.</summary>
    void Execute(Entity? owner, Entity? target, bool enable);
}

public interface IActiveAbilitySystem : ISystem, IAbility, IReactCommand<ExecuteAbilityCommand>;

public interface IPassiveAbilitySystem : ISystem, IAbility, IReactCommand<ExecutePassiveAbilityCommand>;
