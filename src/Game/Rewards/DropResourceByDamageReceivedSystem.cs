using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Resources", "Rewards", "The entity pays each time that it has lost so much health")]
public sealed class DropResourceByDamageReceivedSystem : BaseSystem, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    private const float DamageToDropResource = 100;

    private float currentDamage;

    public override void InitSystem() => currentDamage = 0;

    public void CommandReact(AfterCommand<DamageCommand<float>> command)
    {
        for (currentDamage += command.Value.DamageValue; currentDamage >= DamageToDropResource; currentDamage -= DamageToDropResource)
            Owner.Command(new ExecuteReward { Owner = Owner });
    }
}
