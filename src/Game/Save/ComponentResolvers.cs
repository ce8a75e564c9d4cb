using Components;
using MessagePack;
using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

// What a binary snapshot keeps of a component's data. Snapshots name the members by the numbers in [Key]: never change one. Strings and
// collections that come from a snapshot may be null.

[MessagePackObject]
public struct EnergyLevelComponentResolver : IComponentResolver<EnergyLevelComponentResolver, EnergyLevelComponent>, IData
{
    [Key(0)] public int Value;

    public static EnergyLevelComponentResolver In(EnergyLevelComponent data) => new() { Value = data.Value };

    public readonly void Out(ref EnergyLevelComponent data) => data.Value = Value;
}

[MessagePackObject]
public struct PlayerGoldComponentResolver : IComponentResolver<PlayerGoldComponentResolver, PlayerGoldComponent>, IData
{
    [Key(0)] public int value;

    public static PlayerGoldComponentResolver In(PlayerGoldComponent data) => new() { value = data.Value };

    public readonly void Out(ref PlayerGoldComponent data) => data.SetValue(value);
}

[MessagePackObject]
public struct PlayerProgressComponentResolver : IComponentResolver<PlayerProgressComponentResolver, PlayerProgressComponent>, IData
{
    [Key(0)] public int Value;

    public static PlayerProgressComponentResolver In(PlayerProgressComponent data) => new() { Value = data.Value };

    public readonly void Out(ref PlayerProgressComponent data) => data.Value = Value;
}

[MessagePackObject]
public struct TowerStateComponentResolver : IComponentResolver<TowerStateComponentResolver, TowerStateComponent>, IData
{
    [Key(0)] public Dictionary<int, BlockData>? BlocksData;

    public static TowerStateComponentResolver In(TowerStateComponent data) => new() { BlocksData = new(data.BlocksData) };

    public readonly void Out(ref TowerStateComponent data) => data.BlocksData = BlocksData ?? [];
}
