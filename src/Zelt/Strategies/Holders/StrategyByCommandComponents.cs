using Commands;
using SceneEngine;
using Strategies;
using ZeltFramework.Core;

namespace Components;

public interface IStrategyProvider
{
    BaseStrategy? BaseStrategy { get; }
}

/// <summary>A graph that runs whenever its entity's world gets a certain command.</summary>
public interface IStrategyGlobalExecutor<T> : IStrategyProvider where T : struct, IGlobalCommand
{
    /// <summary>The last command, to be read by the graph's nodes.</summary>
    T Value { get; set; }
}

/// <summary>A graph that runs whenever its entity gets a certain command.</summary>
public interface IStrategyLocalExecutor<T> : IStrategyProvider where T : struct, ICommand
{
    /// <inheritdoc cref="IStrategyGlobalExecutor{T}.Value"/>
    T Value { get; set; }
}

public abstract class StrategyByGlobalCommandComponent<T> : BaseComponent, IStrategyGlobalExecutor<T> where T : struct, IGlobalCommand
{
    [Stored] private BaseStrategy? strategy = null;

    public BaseStrategy? BaseStrategy => strategy;

    public T Value { get; set; }
}

public abstract class StrategyByLocalCommandComponent<T> : BaseComponent, IStrategyLocalExecutor<T> where T : struct, ICommand
{
    [Stored] private BaseStrategy? strategy = null;

    public BaseStrategy? BaseStrategy => strategy;

    public T Value { get; set; }

    public override void Init()
    {
        if (strategy is null)
            ZeltDebug.LogError($"{Owner.ContainerID} doesnt have strategy");
    }
}

[Documentation("Strategy", "UI", "AI", "The graph that runs whenever any window is to be shown")]
public sealed class GlobalShowUICommandToStrategyComponent : StrategyByGlobalCommandComponent<ShowUICommand>;

[Documentation("Strategy", "UI", "AI", "The graph that runs when the entity, a window, is shown")]
public sealed class LocalShowUICommandToStrategyComponent : StrategyByLocalCommandComponent<ShowUICommand>;
