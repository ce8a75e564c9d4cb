using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Strategy", "Action", "AI", "Has the entity run those of its graphs that have the identifier")]
public sealed class ExecuteStrategyByIDAction : IAction
{
    public StrategyIdentifier StrategyIdentifier = null!;

    public void Action(Entity entity)
    {
        if (entity.TryGetComponent(out StrategiesToIdentifierComponent? strategies))
            strategies.ExecuteStrategy(StrategyIdentifier.Id);
        else
            ZeltDebug.LogError($"we dont have need component StrategiesToIdentifierComponent on {entity.ID}");
    }
}
