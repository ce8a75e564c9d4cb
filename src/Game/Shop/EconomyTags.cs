using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Purchases", "Something that the player can buy")]
public sealed class PurchaseTagComponent : BaseComponent
{
    public PurchaseIdentifier PurchaseId = null!;
}

[Documentation("Purchases", "GameLogic", "On a button made for one block: the purchase that it asks for")]
public sealed class ModifiablePurchaseIDComponent : BaseComponent
{
    public int PurchaseId;
}

[Documentation("Tag", "Something that the player can raise to its next level")]
public sealed class UpgradeTagComponent : BaseComponent
{
    public UpgradeIdentifier UpgradeId = null!;
}

[Documentation("UI", "Tag", "Resources", "Shows one of the player's counters. Rewards fly there.")]
public sealed class CounterUITagComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainer = null!;

    /// <summary>The world's widget for that counter; null when none is to be seen.</summary>
    public static Entity? FindWidget(World world, int counterId)
    {
        foreach (var widget in world.GetFilter<CounterUITagComponent>())
        {
            if (widget.GetComponent<CounterUITagComponent>().CounterIdentifierContainer.Id == counterId)
                return widget;
        }

        return null;
    }
}

[Documentation("Tag", "DrawRule", "Draws the way of a reward of one counter, by one rule")]
public sealed class DrawRuleTagComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainers = null!;
    public DrawRuleIdentifier DrawRuleIdentifiers = null!;
}
