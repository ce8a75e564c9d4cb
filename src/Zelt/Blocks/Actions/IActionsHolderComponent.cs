using ZeltFramework.Core;

namespace Components;

public interface IActionsHolderComponent
{
    /// <summary>Runs all actions with this identifier, in order. Without an entity they apply to the owner of this component.</summary>
    void ExecuteAction(int index, Entity? entity = null);
}

public interface IAsyncActionsHolderComponent
{
    /// <summary>Runs all actions with this identifier: those of one group at the same time, one group after the other.</summary>
    Task ExecuteAction(int index, Entity to, Entity from);
}
