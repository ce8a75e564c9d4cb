using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;

namespace Components;

/// <remarks>A purchase without this component can't be bought.</remarks>
[Documentation("Purchases", "Holder", "The prices of a purchase, by the player's counters from which they are paid")]
public sealed class PurchaseCostHolderComponent : BaseComponent
{
    private readonly Dictionary<int, ICostCounter> counters = [];

    public PurchaseCostHolderComponent() => Counters = new(counters);

    public ReadOnlyDictionary<int, ICostCounter> Counters { get; }

    /// <summary>A second price for the same counter is ignored.</summary>
    public void AddCostCounter(ICostCounter counter) => counters.TryAdd(counter.Id, counter);

    public bool TryGetCostCounter(int counterID, [NotNullWhen(true)] out ICostCounter? counter) => counters.TryGetValue(counterID, out counter);
}
