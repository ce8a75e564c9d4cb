using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Purchases", "Something that the player can buy")]
public sealed class PurchaseTagComponent : BaseComponent
{
    public PurchaseIdentifier PurchaseId = null!;
}

[Documentation("Purchases", "GameLogic", "On a button made for one block: the purchase that the button starts")]
public sealed class ModifiablePurchaseIDComponent : BaseComponent
{
    public int PurchaseId;
}

[Documentation("Tag", "An upgrade that the player can buy")]
public sealed class UpgradeTagComponent : BaseComponent
{
    public UpgradeIdentifier UpgradeId = null!;
}
