using Components;
using ZeltFramework.Core;

namespace Systems;

public static class EnergyExtensions
{
    /// <summary>Takes the ability's price, if it has one, from the player. Does not check whether the player has as much.</summary>
    public static void PayEnergy(this Entity ability)
    {
        if (ability.TryGetComponent(out EnergyCostComponent? cost))
            EntityManager.GetSingleComponent<PlayerEnergyComponent>()!.ChangeValue(-cost.Value);
    }
}
