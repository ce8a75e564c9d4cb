using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Resources", "Rewards", "The entity pays each time that it has lost so much health")]
public sealed class DropResourceByDamageReceivedSystem : BaseSystem, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    private const float DamageToDropResource = 100;

    [Required] public HealthComponent HealthComponent = null!;

    private int paid;

    public override void InitSystem() => paid = 0;

    /// <summary>By the health that is gone, not by the blow: the last one is often harder than it need be.</summary>
    public void CommandReact(AfterCommand<DamageCommand<float>> command)
    {
        var lost = HealthComponent.CalculatedMaxValue - Math.Max(HealthComponent.Value, 0);
        for (; paid < (int)(lost / DamageToDropResource); paid++)
            Owner.Command(new ExecuteReward { Owner = Owner });
    }
}
