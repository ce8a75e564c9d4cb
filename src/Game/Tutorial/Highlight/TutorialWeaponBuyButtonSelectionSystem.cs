using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "Tutorial", "Marks the button that sells a saw for the block that gets the next gun")]
public sealed class TutorialWeaponBuyButtonSelectionSystem : TutorialSelectionSystem
{
    [Required] public ModifiablePurchaseIDComponent ModifiablePurchaseIDComponent = null!;
    [Required] public TargetBlockComponent TargetBlockComponent = null!;

    private ITutorialAnimation[] tutorialCursorAnimations = [];

    public override void InitSystem()
    {
        base.InitSystem();
        Actor!.TryGetComponents(out tutorialCursorAnimations);
    }

    protected override bool CanBeSelected =>
        ModifiablePurchaseIDComponent.PurchaseId == PurchaseIdentifierMap.AddSawWeaponToTowerBlock
        && TowerBlocksHolderComponent.Current is { Held.IsAlive: false } tower
        && tower.NextToArm == TargetBlockComponent.TowerBlock.Entity;

    protected override void ShowSelection(bool isShown)
    {
        base.ShowSelection(isShown);
        foreach (var animation in tutorialCursorAnimations)
            animation.Show(isShown);
    }
}
