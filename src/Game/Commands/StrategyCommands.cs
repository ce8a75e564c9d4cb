using Strategies;
using ZeltFramework.Core;

namespace Commands;

public struct ForceStartAICommand : ICommand;

public struct ForceStopAICommand : ICommand;

/// <summary>The entity's graph has come to an end and wants to be run again.</summary>
public struct NeedDecisionCommand : ICommand;

public struct ChangeStrategyCommand : ICommand
{
    public Strategy Strategy;
}

public struct SetDefaultStrategyCommand : ICommand;

/// <summary>What the system that runs an entity's strategy hears.</summary>
public interface IAINPCSystem : IUpdatable, IReactCommand<NeedDecisionCommand>, IReactCommand<SetDefaultStrategyCommand>,
    IReactCommand<ChangeStrategyCommand>, IReactCommand<ForceStopAICommand>, IReactCommand<ForceStartAICommand>;
