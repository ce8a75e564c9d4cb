using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>A price. The player's counter of the same identifier pays it.</summary>
public interface ICostCounter : ICounter<int>;

public sealed class EnergyCostComponent : SimpleIntCounterBaseComponent, ICostCounter
{
    [Stored] private int value;

    public override int Id => CounterIdentifierContainerMap.Energy;

    public override int Value
    {
        get => value;
        protected set => this.value = value;
    }
}
