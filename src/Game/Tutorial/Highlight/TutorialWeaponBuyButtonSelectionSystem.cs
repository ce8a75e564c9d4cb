using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "Tutorial", "Marks the button that sells a saw: of several, that of the lowest block without a weapon")]
public sealed class TutorialWeaponBuyButtonSelectionSystem : TutorialSelectionSystem, IReactGlobalCommand<StartDraggingTowerBlockCommand>
{
    [Required] public ModifiablePurchaseIDComponent ModifiablePurchaseIDComponent = null!;
    [Required] public TargetBlockComponent TargetBlockComponent = null!;

    private ITutorialAnimation[] tutorialCursorAnimations = [];

    public override void InitSystem()
    {
        base.InitSystem();
        Actor!.TryGetComponents(out tutorialCursorAnimations);
    }

    /// <summary>The button has to go with its block.</summary>
    public void CommandGlobalReact(StartDraggingTowerBlockCommand command) => Select(false);

    protected override bool CanBeSelected =>
        ModifiablePurchaseIDComponent.PurchaseId == PurchaseIdentifierMap.AddSawWeaponToTowerBlock
        && TowerBlocksHolderComponent.Of(Owner.World) is { } tower
        && tower.Blocks.FirstOrDefault(IsWithoutWeapon).Equals(TargetBlockComponent.TowerBlock);

    protected override void ShowSelection(bool isShown)
    {
        base.ShowSelection(isShown);
        foreach (var animation in tutorialCursorAnimations)
            animation.Show(isShown);
    }

    private static bool IsWithoutWeapon(AliveEntity block) =>
        block.IsAlive && block.Entity.TryGetComponent(out CurrentWeaponComponent? current) && !current.Weapon.IsAlive;
}
