using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Tower", "While the player drags a block, shows its selling price and where to drop it")]
public sealed class SellButtonSystem : BaseSystem, IHaveActor,
    IReactGlobalCommand<StartDraggingTowerBlockCommand>, IReactGlobalCommand<EndDraggingTowerBlockCommand>,
    IReactGlobalCommand<TowerBlockCountUpdatedCommand>, IReactGlobalCommand<SaveAreaUpdatedCommand>
{
    [Required] public SellAreaInfoComponent SellAreaInfoComponent = null!;

    private SellButtonMonoComponent sellButtonMonoComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        sellButtonMonoComponent = Actor!.SceneObject.GetInTree<SellButtonMonoComponent>()!;
        sellButtonMonoComponent.SetVisual(VisualStyleIdentifierMap.NotActive);
        UpdateArea();
        ShowIfNeeded();
    }

    /// <summary>Measures the button's place again, for it may have moved with the lobby, which slides in.</summary>
    public void CommandGlobalReact(StartDraggingTowerBlockCommand command)
    {
        UpdateArea();
        sellButtonMonoComponent.SetVisual(VisualStyleIdentifierMap.Active);
        sellButtonMonoComponent.SetCostText(command.TowerBlock.SellPrice().Value);
    }

    public void CommandGlobalReact(EndDraggingTowerBlockCommand command)
    {
        sellButtonMonoComponent.SetVisual(VisualStyleIdentifierMap.NotActive);
        if (TowerBlocksHolderComponent.Current is { } tower && !tower.Holds(command.TowerBlock))
            sellButtonMonoComponent.ShowSale(command.TowerBlock.SellPrice().Value);
    }

    public void CommandGlobalReact(TowerBlockCountUpdatedCommand command) => ShowIfNeeded();

    public void CommandGlobalReact(SaveAreaUpdatedCommand command) => UpdateArea();

    /// <summary>Hides the button while the tower has only the hero, for there is nothing to sell.</summary>
    private void ShowIfNeeded() => Actor!.SceneObject.Active = TowerBlocksHolderComponent.Current is { Blocks.Count: > 1 };

    private void UpdateArea() => SellAreaInfoComponent.SellBounds = sellButtonMonoComponent.Bounds;
}
