using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("UI", "Tag", "Resources", "On a widget that shows one of the player's counters. The coins of a reward fly to it.")]
public sealed class CounterUITagComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainer = null!;

    /// <summary>The world's widget for that counter; null when none is shown.</summary>
    /// <param name="world">Null for the default world.</param>
    public static Entity? FindWidget(int counterId, World? world = null)
    {
        foreach (var widget in (world ?? EntityManager.Default).GetFilter<CounterUITagComponent>())
        {
            if (widget.GetComponent<CounterUITagComponent>().CounterIdentifierContainer.Id == counterId)
                return widget;
        }

        return null;
    }
}
