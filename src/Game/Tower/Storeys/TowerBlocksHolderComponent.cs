using ZeltFramework.Core;

namespace Components;

/// <remarks>The hero stands on top. Only while the player holds a block above him is he below that.</remarks>
[Documentation("Tower", "The blocks of the tower from the bottom up")]
public sealed class TowerBlocksHolderComponent : BaseComponent
{
    [NonSerialized] public ZeltList<AliveEntity> Blocks = [];

    /// <summary>Saved blocks that are not in the tower. They stay in the save until they can be built and there is room for them.</summary>
    [NonSerialized] public List<BlockData> Unbuilt = [];

    /// <summary>The player wants a gun for this one first.</summary>
    [NonSerialized] public AliveEntity Chosen;

    /// <summary>Paid for and not yet in place. They count towards the tower's height.</summary>
    [NonSerialized] public int BlocksUnderConstruction;

    [NonSerialized] public int WeaponsUnderConstruction;

    /// <summary>Until it is false, the tower's save would leave out what is paid for.</summary>
    public bool IsUnderConstruction => BlocksUnderConstruction + WeaponsUnderConstruction > 0;

    /// <summary>Whether one more block fits on top.</summary>
    public bool HasRoom => Blocks.Count + BlocksUnderConstruction < Owner.GetOrAddComponent<TowerHeightComponent>().MaxBlocksCount;

    /// <summary>The block that gets the next gun: the player's choice, or else the lowest without one. Null when all have theirs.</summary>
    public Entity? NextToArm
    {
        get
        {
            if (IsUnarmed(Chosen))
                return Chosen;

            foreach (var block in Blocks)
            {
                if (IsUnarmed(block))
                    return block;
            }

            return null;
        }
    }

    /// <summary>Those of the world's tower; null while it has none.</summary>
    public static TowerBlocksHolderComponent? Of(World world) =>
        world.TryGetSingleComponent(out TowerTagComponent? tower) && tower.Owner.TryGetComponent(out TowerBlocksHolderComponent? blocks) ? blocks : null;

    public void AddBlock(Entity block)
    {
        Blocks.Add(block.GetAliveEntity());
        var top = Blocks.Count - 1;
        if (top > 0 && Blocks[top - 1] is { IsAlive: true } hero && hero.Entity.ContainsMask<HeroTagComponent>())
            (Blocks[top - 1], Blocks[top]) = (Blocks[top], hero);
    }

    /// <summary>False when he stands there already.</summary>
    public bool TryPutHeroOnTop()
    {
        for (var place = 0; place < Blocks.Count - 1; place++)
        {
            if (Blocks[place] is not { IsAlive: true } hero || !hero.Entity.ContainsMask<HeroTagComponent>())
                continue;

            Blocks.RemoveAt(place);
            Blocks.Add(hero);
            return true;
        }

        return false;
    }

    /// <summary>False for a block that was sold in this frame, though it still lives.</summary>
    public bool Holds(Entity block) => Blocks.Contains(block.GetAliveEntity());

    public void RemoveBlock(Entity block) => Blocks.Remove(block.GetAliveEntity());

    /// <summary>Also false while a gun is on its way.</summary>
    public static bool IsUnarmed(AliveEntity block) =>
        block.IsAlive && block.Entity.TryGetComponent(out CurrentWeaponComponent? current) && !current.Weapon.IsAlive && !current.IsWeaponAwaited;
}
