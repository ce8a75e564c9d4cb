using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Resources", "Rewards", "Pays the entity's reward each time that it has lost another 100 points of health")]
public sealed class DropResourceByDamageReceivedSystem : BaseSystem, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    private const float DamageToDropResource = 100;

    [Required] public HealthComponent HealthComponent = null!;

    private int paid;

    public override void InitSystem() => paid = 0;

    /// <summary>Pays for the health that was lost and not for the damage, since the last blow often does more than is left.</summary>
    public void CommandReact(AfterCommand<DamageCommand<float>> command)
    {
        var lost = HealthComponent.CalculatedMaxValue - Math.Max(HealthComponent.Value, 0);
        for (; paid < (int)(lost / DamageToDropResource); paid++)
            Owner.Command(new ExecuteReward { Owner = Owner });
    }
}
