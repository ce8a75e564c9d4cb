using MessagePack;
using Strategies;
using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

// The saved forms of nodes, without their connections. Saved graphs contain the key numbers, so these must never change.

[MessagePackObject]
public struct IsHaveComponentNodeResolver : IResolver<IsHaveComponentNodeResolver, IsHaveComponentNode>
{
    [Key(0)] public int ComponentMask;

    public static IsHaveComponentNodeResolver In(IsHaveComponentNode data) => new() { ComponentMask = data.ComponentMask };

    public readonly void Out(ref IsHaveComponentNode data) => data.ComponentMask = ComponentMask;
}

[MessagePackObject]
public struct IsHaveWorldSingleComponentNodeResolver : IResolver<IsHaveWorldSingleComponentNodeResolver, IsHaveWorldSingleComponentNode>
{
    [Key(0)] public int ComponentMask;

    public static IsHaveWorldSingleComponentNodeResolver In(IsHaveWorldSingleComponentNode data) => new() { ComponentMask = data.ComponentMask };

    public readonly void Out(ref IsHaveWorldSingleComponentNode data) => data.ComponentMask = ComponentMask;
}

[MessagePackObject, ZeltManualResolver(typeof(WaitNode))]
public struct WaitNodeResolver : IResolver<WaitNodeResolver, WaitNode>
{
    [Key(0)] public float WaitTime;
    [Key(1)] public float MaxWaitTime;

    public static WaitNodeResolver In(WaitNode data) => new() { WaitTime = data.WaitTime, MaxWaitTime = data.MaxWaitTime };

    public readonly void Out(ref WaitNode data) => (data.WaitTime, data.MaxWaitTime) = (WaitTime, MaxWaitTime);
}

[MessagePackObject, ZeltManualResolver(typeof(DebugDecision))]
public struct DebugDecisionResolver : IResolver<DebugDecisionResolver, DebugDecision>
{
    [Key(0)] public string? DebugMessage;
    [Key(1)] public bool PrintEntityGUID;

    public static DebugDecisionResolver In(DebugDecision data) =>
        new() { DebugMessage = data.DebugMessage, PrintEntityGUID = data.PrintEntityGUID };

    public readonly void Out(ref DebugDecision data) => (data.DebugMessage, data.PrintEntityGUID) = (DebugMessage ?? "", PrintEntityGUID);
}

/// <summary>Contains the whole state, so each loaded node has a state of its own.</summary>
[MessagePackObject, ZeltManualResolver(typeof(SetStateNode))]
public struct SetStateNodeResolver : IResolver<SetStateNodeResolver, SetStateNode>
{
    [Key(0)] public byte[]? State;

    public static SetStateNodeResolver In(SetStateNode data) => new() { State = EntityManager.ResolversMap.SerializeCustom(data.State) };

    public readonly void Out(ref SetStateNode data) => data.State = StrategyResolverHelper.ReadPart<State>(State);
}

/// <summary>Contains the whole graph, so each loaded node has a graph of its own.</summary>
[MessagePackObject, ZeltManualResolver(typeof(ChangeStrategyDecision))]
public struct ChangeStrategyDecisionNodeResolver : IResolver<ChangeStrategyDecisionNodeResolver, ChangeStrategyDecision>
{
    [Key(0)] public byte[]? Strategy;

    public static ChangeStrategyDecisionNodeResolver In(ChangeStrategyDecision data) =>
        new() { Strategy = EntityManager.ResolversMap.SerializeCustom(data.Strategy) };

    public readonly void Out(ref ChangeStrategyDecision data) => data.Strategy = StrategyResolverHelper.ReadPart<Strategy>(Strategy);
}

[MessagePackObject, ZeltManualResolver(typeof(StartDecision))]
public struct StartDecisionResolver : IEmptyResolver<StartDecisionResolver, StartDecision>;

[MessagePackObject, ZeltManualResolver(typeof(UpdateStateNode))]
public struct UpdateStateNodeResolver : IEmptyResolver<UpdateStateNodeResolver, UpdateStateNode>;

[MessagePackObject, ZeltManualResolver(typeof(ExitStateNode))]
public struct ExitStateNodeResolver : IEmptyResolver<ExitStateNodeResolver, ExitStateNode>;

[MessagePackObject, ZeltManualResolver(typeof(SetDefaultStrategyNode))]
public struct SetDefaultStrategyNodeResolver : IEmptyResolver<SetDefaultStrategyNodeResolver, SetDefaultStrategyNode>;

[MessagePackObject, ZeltManualResolver(typeof(CompleteFinalNode))]
public struct CompleteFinalNodeResolver : IEmptyResolver<CompleteFinalNodeResolver, CompleteFinalNode>;

[MessagePackObject, ZeltManualResolver(typeof(ChainEnd))]
public struct ChainEndNodeResolver : IEmptyResolver<ChainEndNodeResolver, ChainEnd>;
