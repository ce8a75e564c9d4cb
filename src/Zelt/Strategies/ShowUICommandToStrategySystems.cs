using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Strategy", "UI", "AI", "Runs its entity's graph whenever a window is to be shown")]
[RequiredAtContainer(typeof(GlobalShowUICommandToStrategyComponent))]
public sealed class GlobalShowUICommandToStrategySystem : BaseSystem, IReactGlobalCommand<ShowUICommand>
{
    private IStrategyGlobalExecutor<ShowUICommand>? strategyExecutor;

    public override void InitSystem()
    {
        strategyExecutor = Owner.GetComponentTypeOf<IStrategyGlobalExecutor<ShowUICommand>>();
        if (strategyExecutor is null)
            ZeltDebug.LogError($"we dont have needed type {nameof(ShowUICommand)} on {Owner.ID}");
    }

    public void CommandGlobalReact(ShowUICommand command)
    {
        if (strategyExecutor is null)
            return;

        strategyExecutor.Value = command;
        strategyExecutor.BaseStrategy?.Begin(Owner);
    }
}

[Documentation("Strategy", "UI", "AI", "Runs its entity's graph when the entity, a window, is shown")]
[RequiredAtContainer(typeof(LocalShowUICommandToStrategyComponent))]
public sealed class LocalShowUICommandToStrategySystem : BaseSystem, IReactCommand<ShowUICommand>
{
    private IStrategyLocalExecutor<ShowUICommand>? strategyExecutor;

    public override void InitSystem()
    {
        strategyExecutor = Owner.GetComponentTypeOf<IStrategyLocalExecutor<ShowUICommand>>();
        if (strategyExecutor is null)
            ZeltDebug.LogError($"we dont have needed type {nameof(ShowUICommand)} on {Owner.ID}");
    }

    public void CommandReact(ShowUICommand command)
    {
        if (strategyExecutor is null)
            return;

        strategyExecutor.Value = command;
        strategyExecutor.BaseStrategy?.Begin(Owner);
    }
}
