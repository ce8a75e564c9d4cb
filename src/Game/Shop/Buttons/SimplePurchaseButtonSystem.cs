using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Purchases", "On a button: buys something that needs no target, such as a block")]
public sealed class SimplePurchaseButtonSystem : BaseSystem, IHaveActor, IReactCommand<AfterCommand<ProcessPurchaseCommand>>
{
    [Required] public PurchaseTagComponent PurchaseTagComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        Actor!.ShowPurchase(PurchaseTagComponent.PurchaseId.Id);
        Actor!.Parts().GetButton(UIAccessIdentifierMap.Button)!.Clicked += Buy;
    }

    public void CommandReact(AfterCommand<ProcessPurchaseCommand> command) => Actor!.ShowSold();

    private void Buy() => Actor!.Buy(PurchaseTagComponent.PurchaseId.Id, target: Owner);
}
