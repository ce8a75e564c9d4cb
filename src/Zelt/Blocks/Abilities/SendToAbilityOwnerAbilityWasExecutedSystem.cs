using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Tells the ability's owner whenever the ability was used")]
public sealed class SendToAbilityOwnerAbilityWasExecutedSystem : BaseSystem, IReactCommand<AbilityWasExecutedCommand>
{
    [Required] public AbilityOwnerComponent AbilityOwnerComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(AbilityWasExecutedCommand command)
    {
        if (AbilityOwnerComponent.AbilityOwner.IsAlive)
            AbilityOwnerComponent.AbilityOwner.Entity.Command(command);
    }
}
