using ZeltFramework.Core;

namespace Components;

public interface IActionsHolderComponent
{
    /// <summary>Runs everything that stands under the action identifier, in order. Without an entity the holder's owner is meant.</summary>
    void ExecuteAction(int index, Entity? entity = null);
}

public interface IAsyncActionsHolderComponent
{
    /// <summary>Runs everything that stands under the action identifier: the actions of one group together, the groups in turn.</summary>
    Task ExecuteAction(int index, Entity to, Entity from);
}
