using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Gathers the prices of a purchase.</summary>
public sealed class PurchaseCostHolderSystem : BaseSystem
{
    [Required] private PurchaseCostHolderComponent countersHolder = null!;

    public override void InitSystem()
    {
        foreach (var cost in Owner.GetComponentsByType<ICostCounter>())
            countersHolder.AddCostCounter(cost);
    }
}
