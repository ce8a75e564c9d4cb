using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Hurts a target by as much as the dealer's damage counter says.</summary>
internal static class Damage
{
    public static void Deal(Entity dealer, Entity target)
    {
        if (TryGetValue(dealer, out var value))
            target.Command(new DamageCommand<float> { DamageDealer = dealer, DamageValue = value });
        else
            ZeltDebug.LogWarning($"no damage counter on {dealer}");
    }

    public static bool TryGetValue(Entity dealer, out float value)
    {
        ICounter<float>? counter = null;
        var isThere = dealer.TryGetComponent(out CountersHolderComponent? counters)
            && counters.TryGetCounter(CounterIdentifierContainerMap.Damage, out counter);
        value = counter?.Value ?? 0;
        return isThere;
    }
}
