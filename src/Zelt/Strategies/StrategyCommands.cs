using Strategies;
using ZeltFramework.Core;

namespace Commands;

[Documentation("Strategy", "AI", "The entity begins to decide by its graph")]
public struct ForceStartAICommand : ICommand;

[Documentation("Strategy", "GameLogic", "The entity decides no more by its graph")]
public struct ForceStopAICommand : ICommand;

[Documentation("Strategy", "AI", "The entity's graph has come to an end and wants to be run again")]
public struct NeedDecisionCommand : ICommand;

[Documentation("Strategy", "Zelt", "Lets the entity decide by another graph")]
public struct ChangeStrategyCommand : ICommand
{
    public Strategy Strategy;
}

public struct SetDefaultStrategyCommand : ICommand;

/// <summary>The commands that the system for an entity's behaviour reacts to.</summary>
public interface IAINPCSystem : IUpdatable, IReactCommand<NeedDecisionCommand>, IReactCommand<SetDefaultStrategyCommand>,
    IReactCommand<ChangeStrategyCommand>, IReactCommand<ForceStopAICommand>, IReactCommand<ForceStartAICommand>;
