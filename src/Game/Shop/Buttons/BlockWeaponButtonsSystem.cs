using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Weapon", "Has a button for each weapon that the player can buy for the block")]
public sealed class BlockWeaponButtonsSystem : BlockWidgetSystem
{
    [Required] public BuyWeaponButtonPrefabComponent BuyWeaponButtonPrefabComponent = null!;

    protected override int UIPoint => UIPointIdentifierMap.Right;

    public override void InitSystem()
    {
        if (Block is null)
            ZeltDebug.Log($"NO block {Actor!.SceneObject.Position} {Actor.SceneObject.Name}");
        else if (Block.TryGetComponent(out AvailableWeaponsHolderComponent? weapons))
            GameEngine.Current.MainThread.Forget(AddButtons(TargetBlockComponent.TowerBlock, weapons.Weapons));
    }

    public override void BeforeDispose() => Block?.RemoveComponent<AlreadyHaveWeaponUITagComponent>();

    private async Task AddButtons(AliveEntity block, IReadOnlyList<ActorContainer> weapons)
    {
        var purchases = EntityManager.GetSingleComponent<WeaponToPurchaseMapComponent>()!;
        foreach (var weapon in weapons)
        {
            var button = await BuyWeaponButtonPrefabComponent.ActorContainer.GetActor(transform: Actor!.SceneObject);
            button.GetOrAddZeltComponent<TargetBlockComponent>().TowerBlock = block;
            if (purchases.TryGetPurchaseId(weapon.ContainerIndex, out var purchase))
                button.GetOrAddZeltComponent<ModifiablePurchaseIDComponent>().PurchaseId = purchase.Id;
            button.InitEntity();
        }
    }
}
