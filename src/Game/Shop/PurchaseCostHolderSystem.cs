using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Purchases", "Holder", "Gathers the prices of a purchase")]
public sealed class PurchaseCostHolderSystem : BaseSystem
{
    [Required] private PurchaseCostHolderComponent countersHolder = null!;

    public override void InitSystem()
    {
        foreach (var cost in Owner.GetComponentsByType<ICostCounter>())
            countersHolder.AddCostCounter(cost);
    }
}
