using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Strategy", "Action", "AI", "Runs the entity's behaviour graphs that have this identifier")]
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
