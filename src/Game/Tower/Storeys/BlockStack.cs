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
        var isFall = isSeen && HasGap(stack, place.Y);
        float? ground = null;
        foreach (var block in stack.Blocks)
        {
            if (!block.IsAlive || block.Equals(stack.TakenOut))
                continue;

            var transform = block.Entity.GetComponent<EngineTransformComponent>().Transform;
            var height = transform.Position.Y - place.Y;
            transform.Position = place;
            if (isSeen && MathF.Abs(height) > Tolerance)
            {
                if (ground is null && isFall)
                    tower.ShowHit(place.Y);
                ground ??= place.Y;
                block.Entity.Show(new StoreyMovedCommand
                {
                    Height = height,
                    IsFall = isFall,
                    IsHeard = stack.TakenOut.IsAlive,
                    Foot = place.Y - ground.Value,
                });
            }

            place.Y += block.Entity.GetOrAddComponent<TowerBlockViewInfoComponent>().Height;
        }
    }

    /// <summary>Lets the blocks below this height give way to those that fall there.</summary>
    public static void ShowHit(this Entity tower, float height)
    {
        var cart = tower.GetComponent<BlockBottomPointMonoComponentProviderComponent>().Get.Host.Position.Y;
        foreach (var block in tower.GetComponent<TowerBlocksHolderComponent>().Blocks)
        {
            if (block.IsAlive && block.Entity.GetPosition().Y < height - Tolerance)
                block.Entity.Show(new StoreyHitCommand { Foot = block.Entity.GetPosition().Y - cart, Top = height - cart });
        }
    }

    /// <summary>Whether a block is missing between the others. Blocks that only change places leave no gap.</summary>
    private static bool HasGap(TowerBlocksHolderComponent stack, float foot)
    {
        var (top, height) = (foot, 0f);
        foreach (var block in stack.Blocks)
        {
            if (!block.IsAlive || block.Equals(stack.TakenOut))
                continue;

            var own = block.Entity.GetOrAddComponent<TowerBlockViewInfoComponent>().Height;
            top = MathF.Max(top, block.Entity.GetComponent<EngineTransformComponent>().Transform.Position.Y + own);
            height += own;
        }

        return top - foot > height + Tolerance;
    }
}
