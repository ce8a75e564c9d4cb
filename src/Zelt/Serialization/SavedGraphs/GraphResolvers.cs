using MessagePack;
using Strategies;
using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

[MessagePackObject, ZeltManualResolver(typeof(Strategy))]
public struct StrategyResolver : IResolver<StrategyResolver, Strategy>
{
    [Key(0)] public List<NodeContext>? Nodes;
    [Key(1)] public string? Name;

    public static StrategyResolver In(Strategy data) => new() { Nodes = StrategyResolverHelper.Write(data), Name = data.Name };

    public readonly void Out(ref Strategy data) => StrategyResolverHelper.Read(data, Nodes, Name);
}

[MessagePackObject, ZeltManualResolver(typeof(State))]
public struct StateResolver : IResolver<StateResolver, State>
{
    [Key(0)] public List<NodeContext>? Nodes;
    [Key(1)] public string? Name;

    public static StateResolver In(State data) => new() { Nodes = StrategyResolverHelper.Write(data), Name = data.Name };

    public readonly void Out(ref State data) => StrategyResolverHelper.Read(data, Nodes, Name);
}

/// <summary>A node of a saved graph, with its connections to other nodes.</summary>
[MessagePackObject]
public struct NodeContext
{
    [Key(0)] public int Index;

    /// <summary>The bytes from <see cref="ResolversMap.SerializeCustom"/>.</summary>
    [Key(1)] public byte[]? NodeData;
    [Key(2)] public List<ConnectionInfo>? Connections;
}

[MessagePackObject]
public struct ConnectionInfo
{
    /// <summary>The name of the field that contains the connection.</summary>
    [Key(0)] public string? Name;
    [Key(1)] public int NodeIndex;
}
