using System.Buffers.Binary;
using Strategies;

namespace ZeltFramework.Core;

// Saves behaviour graphs and their nodes as bytes that start with the hash of the type's name.
public sealed partial class ResolversMap
{
    /// <summary>Throws when the type, or the type of a node in the graph, is not saved, or when the graph contains itself.</summary>
    public byte[] SerializeCustom<T>(T data) where T : notnull => GraphProviders.All.ByType.TryGetValue(data.GetType(), out var provider)
        ? provider.Record(data)!()
        : throw new InvalidOperationException($"we dont have needed resolver for {data.GetType().Name}, mby u forgot run codogen?");

    /// <summary>Creates an object from its bytes; null when it is not a T.</summary>
    public T? Deserialize<T>(byte[] data) => ProviderOf(data).Deserialize<T>(data);

    /// <summary>The same as <see cref="Deserialize"/>, since assets are created like any other object.</summary>
    public T? DeserializeScriptableObject<T>(byte[] data) => Deserialize<T>(data);

    public void DeserializeTo<T>(T obj, byte[] data) => ProviderOf(data).DeserializeTo(obj, data);

    /// <summary>The type with this hash.</summary>
    public Type GetTypeByIndex(int index) => GraphProviders.All.ByCode[index].Type;

    private static ResolverProvider<byte[]> ProviderOf(byte[] data)
    {
        var code = BinaryPrimitives.ReadInt32LittleEndian(data);
        return GraphProviders.All.ByCode.GetValueOrDefault(code)
            ?? throw new InvalidDataException($"we dont have needed resolver for {code}, mby u forgot run codogen?");
    }

    // In a class of its own, so that it is only created when needed: no game needs it at its start.
    private static class GraphProviders
    {
        public static readonly ResolverProviders<byte[]> All = new(
            new CustomResolverProvider<IsHaveComponentNode, IsHaveComponentNodeResolver>(),
            new CustomResolverProvider<IsHaveWorldSingleComponentNode, IsHaveWorldSingleComponentNodeResolver>(),
            new CustomResolverProvider<Strategy, StrategyResolver>(),
            new CustomResolverProvider<WaitNode, WaitNodeResolver>(),
            new CustomResolverProvider<StartDecision, StartDecisionResolver>(),
            new CustomResolverProvider<UpdateStateNode, UpdateStateNodeResolver>(),
            new CustomResolverProvider<ExitStateNode, ExitStateNodeResolver>(),
            new CustomResolverProvider<State, StateResolver>(),
            new CustomResolverProvider<SetStateNode, SetStateNodeResolver>(),
            new CustomResolverProvider<DebugDecision, DebugDecisionResolver>(),
            new CustomResolverProvider<ChangeStrategyDecision, ChangeStrategyDecisionNodeResolver>(),
            new CustomResolverProvider<SetDefaultStrategyNode, SetDefaultStrategyNodeResolver>(),
            new CustomResolverProvider<CompleteFinalNode, CompleteFinalNodeResolver>(),
            new CustomResolverProvider<ChainEnd, ChainEndNodeResolver>());
    }
}
