using ZeltFramework.Core;

namespace Components;

[Documentation("Character", "How far a block or a weapon is upgraded")]
public sealed class LevelComponent : SimpleCounterBaseComponent<int>
{
    public int level;

    public override int Id => CounterIdentifierContainerMap.Level;

    public override int Value { get => level; protected set => level = value; }
}

[Documentation("Upgrade", "A step within a weapon's level")]
public sealed class LevelStageComponent : SimpleIntCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.LevelStage;
}
