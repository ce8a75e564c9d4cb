using System.Text.Json.Serialization;
using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Tower", "The tower as the player's save keeps it: its blocks by their places from the bottom up, without the hero")]
[JSONZeltSerialize]
public sealed class TowerStateComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent, IBeforeSerializationComponent
{
    [Field(0)] public Dictionary<int, BlockData> BlocksData = [];

    public void ClearData() => BlocksData.Clear();

    /// <summary>Records the tower as it stands, but only in the lobby: blocks that are lost in a battle come back after it.</summary>
    public void BeforeSync()
    {
        // Templates have this component as well, but without an owner.
        if (Owner is null
            || EntityManager.GetSingleComponent<GameStateComponent>()?.CurrentState != GameStateIdentifierMap.WaitForStartBattleState
            || TowerBlocksHolderComponent.Current is not { } tower)
            return;

        var blocks = tower.Blocks;
        var data = new Dictionary<int, BlockData>();
        var place = 0;
        for (; place < blocks.Count; place++)
        {
            var block = blocks[place];
            if (!block.IsAlive)
                ZeltDebug.LogError($"Block is not alive {block.Entity}");
            else if (!block.Entity.ContainsMask<HeroTagComponent>())
                data.Add(place, DataOf(block.Entity));
        }

        foreach (var block in tower.Unbuilt)
            data.Add(place++, block);
        BlocksData = data;
    }

    private static BlockData DataOf(Entity block) => new()
    {
        BlockContainerId = block.GetContainerIndex(),
        Level = block.GetComponent<LevelComponent>().Value,
        SellCost = block.GetComponent<CountersHolderComponent>().GetIntValue(CounterIdentifierContainerMap.SellCost),
        WeaponData = !block.TryGetComponent(out CurrentWeaponComponent? current) ? default
            : current.Weapon.IsAlive ? DataOfWeapon(current.Weapon.Entity) : current.Unmounted,
    };

    private static WeaponData DataOfWeapon(Entity weapon) => new()
    {
        WeaponId = weapon.GetContainerIndex(),
        Level = weapon.GetComponent<LevelComponent>().Value,
        LevelStage = weapon.GetComponent<LevelStageComponent>().Value,
    };
}

/// <summary>A saved block.</summary>
[MessagePackObject]
public struct BlockData
{
    [Key(0), JsonRequired] public int BlockContainerId;
    [Key(1), JsonRequired] public int Level;
    [Key(2), JsonRequired] public int SellCost;
    [Key(3), JsonRequired] public WeaponData WeaponData;
}
