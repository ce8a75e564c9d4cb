using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>What the player can spend in the running battle.</summary>
public sealed class PlayerEnergyComponent : SimpleIntCounterBaseComponent, IWorldSingleComponent
{
    [Stored] private int value;

    public override int Id => CounterIdentifierContainerMap.Energy;

    public override int Value
    {
        get => value;
        protected set => this.value = value;
    }
}

/// <summary>What the player owns from battle to battle.</summary>
public sealed class PlayerGoldComponent : SimpleIntCounterWithDiffBaseComponent, IWorldSingleComponent, ISavebleComponent
{
    [Stored] private int value;

    public override int Id => CounterIdentifierContainerMap.Gold;

    public override int Value
    {
        get => value;
        protected set => this.value = value;
    }
}
