using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Tower", "On the tower: stacks its blocks, adds the bought ones, and takes away what dies in battle")]
public sealed class TowerBlocksManagerSystem : BaseSystem, INotCore, ILateUpdatable,
    IReactGlobalCommand<AddBlockToTowerCommand>, IReactGlobalCommand<RedrawTowerBlockCommand>, IReactGlobalCommand<ResetStateCommand>
{
    /// <summary>A bought storey appears above its place.</summary>
    private static readonly Vector3 WayOfArrival = new(0, 0.9f, 0);

    [Required] public TowerBlocksHolderComponent TowerBlocksHolderComponent = null!;
    [Required] public TowerBlocksPrefabHolderComponent TowerBlocksPrefabHolderComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;

    private EntitiesFilter deadParts = null!;

    public override void InitSystem()
    {
        deadParts = EntityManager.GetFilter(
            Filter.Get<IsDeadTagComponent, TowerPartTagComponent>(), Filter.Get<VisualInProgressComponent>());
        EntityManager.Command(new TowerBlockCountUpdatedCommand());
    }

    public void CommandGlobalReact(AddBlockToTowerCommand command) => GameEngine.Current.MainThread.Forget(AddBlockReact(command.AddCost));

    public void CommandGlobalReact(RedrawTowerBlockCommand command) => UpdateBlocksPosition();

    public void CommandGlobalReact(ResetStateCommand command) => TowerBlocksHolderComponent.Blocks.Clear();

    public void UpdateLateLocal()
    {
        if (GameStateComponent.CurrentState != GameStateIdentifierMap.BattleState)
            return;

        var blocks = TowerBlocksHolderComponent.Blocks;
        var count = blocks.Count;
        for (var i = count - 1; i >= 0; i--)
        {
            if (!blocks[i].IsAlive || blocks[i].Entity!.ContainsMask<IsDeadTagComponent>())
                blocks.RemoveAt(i);
        }

        foreach (var part in deadParts)
        {
            if (--part.GetComponent<IsDeadTagComponent>().FrameToDeath <= 0)
                part.ZeltDestroyEndOfFrame();
        }

        if (blocks.Count < count)
            UpdateBlocksPosition();
    }

    private async Task AddBlockReact(int addCost)
    {
        var stack = TowerBlocksHolderComponent;
        if (!stack.HasRoom || !Owner.TryGetNewBlock(out var container))
            return;

        Entity? block;
        stack.BlocksUnderConstruction++;
        try
        {
            block = await Owner.AddBlock(container, level: 1);
        }
        catch
        {
            PlayerGold.Give(addCost);
            throw;
        }
        finally
        {
            stack.BlocksUnderConstruction--;
        }

        if (block is null)
            return;

        block.SellPrice().ChangeValue(addCost);
        if (GameStateComponent.CurrentState != GameStateIdentifierMap.BattleState)
            ShowArrival(block);
        EntityManager.Command(new TowerBlockCountUpdatedCommand());
        EntityManager.Command(new SaveCommand());
    }

    /// <summary>Lets the new storey and the hero, who stands on it, drop onto the tower.</summary>
    private void ShowArrival(Entity bought)
    {
        var foot = bought.GetPosition().Y;
        bought.Show(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Upgrade });
        foreach (var block in TowerBlocksHolderComponent.Blocks)
        {
            if (block.IsAlive && block.Entity.GetPosition().Y >= foot)
                block.Entity.Show(new StoreyMovedCommand { Way = WayOfArrival, IsPutDown = block.Entity == bought });
        }
    }

    private void UpdateBlocksPosition()
    {
        Owner.StackBlocks(isSeen: true);
        EntityManager.Command(new TowerBlockCountUpdatedCommand());
    }
}
