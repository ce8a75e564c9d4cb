using Strategies;
using ZeltFramework.Core;

namespace Commands;

[Documentation("Strategy", "AI", "Starts the entity's behaviour graph, or starts it again, in the next update")]
public struct ForceStartAICommand : ICommand;

[Documentation("Strategy", "GameLogic", "Stops the entity's behaviour graph until a ForceStartAICommand comes")]
public struct ForceStopAICommand : ICommand;

[Documentation("Strategy", "AI", "Runs the entity's behaviour graph again from its start, in the next update, unless it is stopped")]
public struct NeedDecisionCommand : ICommand;

[Documentation("Strategy", "Zelt", "Gives the entity another behaviour graph, which begins in the next update unless the AI is stopped")]
public struct ChangeStrategyCommand : ICommand
{
    public Strategy Strategy;
}

public struct SetDefaultStrategyCommand : ICommand;

/// <summary>The commands that the system for an entity's behaviour reacts to.</summary>
public interface IAINPCSystem : IUpdatable, IReactCommand<NeedDecisionCommand>, IReactCommand<SetDefaultStrategyCommand>,
    IReactCommand<ChangeStrategyCommand>, IReactCommand<ForceStopAICommand>, IReactCommand<ForceStartAICommand>;
