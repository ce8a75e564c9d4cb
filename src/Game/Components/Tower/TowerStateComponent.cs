using System.Text.Json.Serialization;
using ZeltFramework.Core;

namespace Components;

/// <summary>The tower as the player's save keeps it: its blocks by their places from the bottom up, without the hero.</summary>
public sealed class TowerStateComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent, IBeforeSerializationComponent
{
    public Dictionary<int, BlockData> BlocksData = [];

    public void ClearData() => BlocksData.Clear();

    /// <summary>Takes down the tower as it stands, but in the lobby only: what a battle costs doesn't last.</summary>
    public void BeforeSync()
    {
        var world = Owner.World;
        if (world.GetSingleComponent<GameStateComponent>()?.CurrentState != GameStateIdentifierMap.WaitForStartBattleState
            || TowerBlocksHolderComponent.Of(world) is not { Blocks: var blocks })
            return;

        var data = new Dictionary<int, BlockData>();
        for (var place = 0; place < blocks.Count; place++)
        {
            var block = blocks[place];
            if (!block.IsAlive)
                ZeltDebug.LogError($"Block is not alive {block.Entity}");
            else if (!block.Entity.ContainsMask<HeroTagComponent>())
                data.Add(place, DataOf(block.Entity));
        }

        BlocksData = data;
    }

    private static BlockData DataOf(Entity block) => new()
    {
        BlockContainerId = block.GetContainerIndex(),
        Level = block.GetComponent<LevelComponent>().Value,
        SellCost = block.GetComponent<CountersHolderComponent>().GetIntValue(CounterIdentifierContainerMap.SellCost),
        WeaponData = block.GetComponent<CurrentWeaponComponent>() is { Weapon: { IsAlive: true } weapon } ? DataOfWeapon(weapon.Entity) : default,
    };

    private static WeaponData DataOfWeapon(Entity weapon) => new()
    {
        WeaponId = weapon.GetContainerIndex(),
        Level = weapon.GetComponent<LevelComponent>().Value,
        LevelStage = weapon.GetComponent<LevelStageComponent>().Value,
    };
}

/// <summary>A saved block.</summary>
public struct BlockData
{
    [JsonRequired] public int BlockContainerId;
    [JsonRequired] public int Level;
    [JsonRequired] public int SellCost;
    [JsonRequired] public WeaponData WeaponData;
}
