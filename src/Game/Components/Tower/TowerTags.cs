using ZeltFramework.Core;

namespace Components;

public sealed class TowerTagComponent : BaseComponent, IWorldSingleComponent;

/// <summary>A block, the hero or a weapon of the tower.</summary>
public sealed class TowerPartTagComponent : BaseComponent;

/// <summary>The hero, who is the tower's uppermost block.</summary>
public sealed class HeroTagComponent : BaseComponent, IWorldSingleComponent;
