using System.Globalization;
using System.Numerics;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Writes one of the player's counters on its widget.</summary>
public abstract class CounterWidgetSystem<T> : BaseSystem, IHaveActor where T : struct, INumber<T>
{
    [Required] public CounterUITagComponent CounterUITagComponent = null!;
    [Required] public TextPostfixComponent TextPostfixComponent = null!;

    public Actor? Actor { get; set; }

    protected int CounterId => CounterUITagComponent.CounterIdentifierContainer.Id;

    /// <summary>False when the player has no such counter; then the widget stays as it is.</summary>
    protected bool TryDraw(out T value)
    {
        var counters = EntityManager.Default.GetComponentFromSingleTag<PlayerTagComponent, CountersHolderComponent>()!;
        if (!counters.TryGetValue(CounterId, out value))
            return false;

        var postfix = TextPostfixComponent.Postfix; // the number may still run when this system has gone
        Actor!.WriteNumber(double.CreateChecked(value), number => string.Create(CultureInfo.InvariantCulture, $"{number:0.##}{postfix}"));
        return true;
    }
}
