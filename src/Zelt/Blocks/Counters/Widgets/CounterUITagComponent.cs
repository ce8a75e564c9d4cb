using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("UI", "Tag", "Resources", "Shows one of the player's counters. Rewards fly there.")]
public sealed class CounterUITagComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainer = null!;

    /// <summary>The world's widget for that counter; null when none is shown.</summary>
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
