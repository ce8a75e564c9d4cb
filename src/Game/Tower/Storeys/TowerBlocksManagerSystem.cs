using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Tower", "On the tower: stacks its blocks, adds the bought ones, and takes away what dies in battle")]
public sealed class TowerBlocksManagerSystem : BaseSystem, INotCore, ILateUpdatable,
    IReactGlobalCommand<AddBlockToTowerCommand>, IReactGlobalCommand<RedrawTowerBlockCommand>, IReactGlobalCommand<ResetStateCommand>,
    IReactGlobalCommand<BattleDecidedCommand>
{
    /// <summary>Seconds in which the tower only watches how the last fortress breaks.</summary>
    private const float Breath = 1.2f;

    /// <summary>Seconds between two storeys that celebrate the victory.</summary>
    private const float victoryStep = 0.1f;

    /// <summary>How far above its place a bought storey appears.</summary>
    private const float HeightOfArrival = 0.9f;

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

    public void CommandGlobalReact(BattleDecidedCommand command)
    {
        if (EntityManager.GetSingleComponent<BattleOutcomeComponent>()!.Outcome != BattleOutcome.Won)
            return;

        Owner.AsActor().SceneObject.Get<VictoryAnswer>()?.Play();
        GameEngine.Current.MainThread.Forget(Celebrate([.. TowerBlocksHolderComponent.Blocks]));
    }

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

    /// <summary>After a breath, lets the land celebrate, and one storey after another, from the hero down.</summary>
    private static async Task Celebrate(AliveEntity[] blocks)
    {
        var land = new List<VictoryAnswer>();
        EntityManager.GetSingleComponent<LocationBackgroundViewProviderComponent>()?.View?.GetAllInTree(land, inactiveToo: false);
        foreach (var answer in land)
        {
            if (answer.AtOnce)
                answer.Play();
        }

        await GameEngine.Current.MainThread.Seconds(Breath);
        foreach (var answer in land)
        {
            if (!answer.AtOnce && answer.Host.Exists)
                answer.Play();
        }

        foreach (var block in blocks.Reverse())
        {
            if (!block.IsAlive)
                continue;

            block.Entity.AsActor().TryGetComponents(out VictoryAnswer[] answers);
            foreach (var answer in answers)
                answer.Play();
            await GameEngine.Current.MainThread.Seconds(victoryStep);
        }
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
        Owner.ShowHit(foot);
        bought.Show(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Upgrade });
        foreach (var block in TowerBlocksHolderComponent.Blocks)
        {
            if (block.IsAlive && block.Entity.GetPosition().Y >= foot)
            {
                block.Entity.Show(new StoreyMovedCommand
                {
                    Height = HeightOfArrival,
                    IsFall = true,
                    IsHeard = true,
                    Foot = block.Entity.GetPosition().Y - foot,
                });
            }
        }
    }

    private void UpdateBlocksPosition()
    {
        Owner.StackBlocks(isSeen: true);
        EntityManager.Command(new TowerBlockCountUpdatedCommand());
    }
}
