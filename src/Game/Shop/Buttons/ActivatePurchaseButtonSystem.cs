using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Purchases", "Switches a button on as long as the player can pay its purchase")]
public sealed class ActivatePurchaseButtonSystem : BaseSystem, IHaveActor, IReactGlobalCommand<UpdateVisualRewardCounterCommand>
{
    [Required] public PurchaseTagComponent PurchaseTagComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem() => Actor!.SetAffordable(PurchaseTagComponent.PurchaseId.Id);

    public void CommandGlobalReact(UpdateVisualRewardCounterCommand command) => InitSystem();
}
