using System.Numerics;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Shows the player's amount when the widget appears. From then on the widget has a counter of its own, which only changes with an
/// <see cref="Commands.UpdateVisualRewardCounterCommand"/>: a reward is added when its coins arrive, although the player has them already.
/// </summary>
public abstract class PlayerResourceWidgetSystem<T> : CounterWidgetSystem<T> where T : struct, INumber<T>
{
    [Required] public CountersHolderComponent CountersHolderComponent = null!;

    public override void InitSystem()
    {
        if (TryDraw(out var value))
            GetOrAddShownCounter().SetValue(value);
    }

    protected abstract ICounter<T> GetOrAddShownCounter();
}

[Documentation("UI", "Player", "Shows one of the player's int counters")]
public sealed class PlayerIntResourceWidgetSystem : PlayerResourceWidgetSystem<int>
{
    protected override ICounter<int> GetOrAddShownCounter() => CountersHolderComponent.GetOrAddIntCounter(CounterId);
}

[Documentation("UI", "Player", "Shows one of the player's float counters")]
public sealed class PlayerFloatResourceWidgetSystem : PlayerResourceWidgetSystem<float>
{
    protected override ICounter<float> GetOrAddShownCounter() => CountersHolderComponent.GetOrAddFloatCounter(CounterId);
}
