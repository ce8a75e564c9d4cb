using ZeltFramework.Core;

namespace Components;

/// <summary>How far a block or a weapon is upgraded.</summary>
public sealed class LevelComponent : SimpleCounterBaseComponent<int>
{
    public int level;

    public override int Id => CounterIdentifierContainerMap.Level;

    public override int Value { get => level; protected set => level = value; }
}

/// <summary>A step within a weapon's level.</summary>
public sealed class LevelStageComponent : SimpleIntCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.LevelStage;
}
