using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Something that the player can buy.</summary>
public sealed class PurchaseTagComponent : BaseComponent
{
    public PurchaseIdentifier PurchaseId = null!;
}

/// <summary>On a button made for one block: the purchase that it asks for.</summary>
public sealed class ModifiablePurchaseIDComponent : BaseComponent
{
    public int PurchaseId;
}

/// <summary>Something that the player can raise to its next level.</summary>
public sealed class UpgradeTagComponent : BaseComponent
{
    public UpgradeIdentifier UpgradeId = null!;
}

/// <summary>Shows one of the player's counters. Rewards fly there.</summary>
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

/// <summary>Draws the way of a reward of one counter, by one rule.</summary>
public sealed class DrawRuleTagComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainers = null!;
    public DrawRuleIdentifier DrawRuleIdentifiers = null!;
}
