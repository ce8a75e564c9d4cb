using System.Diagnostics.CodeAnalysis;
using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Builds the tower from blocks. The hero counts as one.</summary>
public static class BlockStack
{
    /// <summary>A smaller difference between two heights is a rounding error.</summary>
    private const float Tolerance = 0.01f;

    /// <summary>
    /// Puts a new block on top of the others, but below the hero. Its health comes from the upgrade table. The hero is added in the same
    /// way: without a level, the template's health stays.
    /// </summary>
    /// <returns>Null when the tower was gone before the block was loaded.</returns>
    public static async Task<Entity?> AddBlock(this Entity tower, EntityContainer container, int level = 0)
    {
        var added = await tower.AddPart(container, tower.AsActor().SceneObject, level, stage: 0, block =>
        {
            // The table's row for level 0 has only a price.
            if (level > 0 && EntityManager.GetSingleComponent<BlocksUpgradeDataComponent>() is { } table
                && table.TryGetBlocksUpgradeData(level, out var row))
                block.GetComponent<HealthComponent>().Setup(row.Hp);
        });
        if (added is null)
            return null;

        tower.GetComponent<TowerBlocksHolderComponent>().AddBlock(added);
        tower.StackBlocks();
        return added;
    }

    /// <summary>The template of the block that the player buys. False when the game's list of blocks lacks it.</summary>
    public static bool TryGetNewBlock(this Entity tower, [NotNullWhen(true)] out ActorContainer? container) =>
        EntityManager.GetSingleComponent<TowerBlocksDataBaseComponent>()!
            .TryGetBlockById(tower.GetOrAddComponent<TowerBlocksPrefabHolderComponent>().BlockContainerId, out container);

    /// <summary>What the player gets back for the block.</summary>
    public static ICounter<int> SellPrice(this Entity block) =>
        block.GetOrAddComponent<CountersHolderComponent>().GetOrAddIntCounter(CounterIdentifierContainerMap.SellCost);

    /// <summary>Puts each block on the one below, at once.</summary>
    /// <param name="isSeen">Whether blocks that get another place are seen moving there.</param>
    public static void StackBlocks(this Entity tower, bool isSeen = false)
    {
        var stack = tower.GetComponent<TowerBlocksHolderComponent>();
        var place = tower.GetComponent<BlockBottomPointMonoComponentProviderComponent>().Get.Host.Position;
        foreach (var block in stack.Blocks)
        {
            if (!block.IsAlive)
                continue;

            var transform = block.Entity.GetComponent<EngineTransformComponent>().Transform;
            var way = transform.Position - place;
            transform.Position = place;
            if (isSeen && MathF.Abs(way.Y) > Tolerance)
                block.Entity.Show(new StoreyMovedCommand { Way = way });
            if (!stack.IsHeldOutside || !block.Equals(stack.Held))
                place.Y += block.Entity.GetOrAddComponent<TowerBlockViewInfoComponent>().Height;
        }
    }
}
