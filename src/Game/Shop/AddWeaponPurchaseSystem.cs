using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Weapon", "Puts a weapon on the block for which it is bought. The table's row for its level 0 has the price.")]
public sealed class AddWeaponPurchaseSystem : BaseSystem, IPurchaseSystem,
    IReactGlobalCommand<PlayerWasLoadedCommand>, IReactGlobalCommand<UpdatePurchaseDataCommand>
{
    private const int StartLevel = 1;

    [Required] private PurchaseTagComponent purchaseTag = null!;
    [Required] private GoldCostComponent goldCost = null!;
    [Required] private WeaponComponent weaponComponent = null!;

    public override void InitSystem() => UpdatePrice();

    public void CommandGlobalReact(PlayerWasLoadedCommand command) => UpdatePrice();

    public void CommandGlobalReact(UpdatePurchaseDataCommand command) => UpdatePrice();

    /// <summary>Whether the target is a block with a place for a weapon that is empty, and for which no weapon is on its way.</summary>
    public bool CanExecute(Entity? target) =>
        target.IsAliveAndNotDead() && TowerBlocksHolderComponent.Current is not null
        && target.TryGetComponent(out WeaponHolderProviderComponent? place) && place.Holder is not null
        && !(target.TryGetComponent(out CurrentWeaponComponent? current) && (current.Weapon.IsAlive || current.IsWeaponAwaited));

    public void CommandReact(ExecutePurchaseCommand command)
    {
        if (purchaseTag.PurchaseId.Id == PurchaseIdentifierMap.AddSawWeaponToTowerBlock)
            EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>()!.IsBoughtSawWeaponFirstTime = true;

        // Selling the block also gives back the price of its weapon.
        command.Target.SellPrice().ChangeValue(goldCost.Value);
        GameEngine.Current.MainThread.Forget(Mount(command.Target, TowerBlocksHolderComponent.Current!, goldCost.Value));
    }

    private async Task Mount(Entity target, TowerBlocksHolderComponent blocks, int price)
    {
        var block = target.GetAliveEntity();
        var current = target.GetOrAddComponent<CurrentWeaponComponent>();
        current.IsWeaponAwaited = true;
        blocks.WeaponsUnderConstruction++;
        try
        {
            if (await target.MountWeapon(weaponComponent.Weapon, StartLevel) is not { } weapon)
                return;

            weapon.Show(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Appearance });
            EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner.Command(new RejoiceCommand());
        }
        catch
        {
            // If the player has sold the block meanwhile, the gold has been given back already.
            if (block.IsAlive && blocks.Holds(target))
            {
                target.SellPrice().ChangeValue(-price);
                PlayerGold.Give(price);
            }

            throw;
        }
        finally
        {
            if (block.IsAlive)
                current.IsWeaponAwaited = false;
            blocks.WeaponsUnderConstruction--;
        }

        EntityManager.Command(new SaveCommand());
    }

    private void UpdatePrice()
    {
        var table = EntityManager.GetSingleComponent<WeaponUpgradeComponent>()!;
        if (table.TryGetLevelData(weaponComponent.Weapon.ContainerIndex, 0, 0, out var row))
            goldCost.SetValue(row.UpgradeCost);
    }
}
