using ZeltFramework.Core;

namespace Components;

/// <summary>The blocks of the tower from the bottom up. The hero, once there, stays on top.</summary>
public sealed class TowerBlocksHolderComponent : BaseComponent, IDisposable
{
    [NonSerialized] public ZeltList<AliveEntity> Blocks = [];

    public void AddBlock(Entity block)
    {
        var hero = Blocks.Count > 0 ? Blocks[Blocks.Count - 1] : default;
        Blocks.Add(block.GetAliveEntity());
        if (hero.Entity?.ContainsMask<HeroTagComponent>() != true || block.ContainsMask<HeroTagComponent>())
            return;

        Blocks[Blocks.Count - 2] = Blocks[Blocks.Count - 1];
        Blocks[Blocks.Count - 1] = hero;
    }

    public void RemoveBlock(Entity block) => Blocks.Remove(block.GetAliveEntity());

    public void Dispose() => Blocks.Clear();
}
