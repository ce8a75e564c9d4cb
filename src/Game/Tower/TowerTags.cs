using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "The tower")]
public sealed class TowerTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Tower", "A block, the hero or a weapon of the tower")]
public sealed class TowerPartTagComponent : BaseComponent;

[Documentation("Tag", "Tower", "Player", "The hero, who is the tower's uppermost block")]
public sealed class HeroTagComponent : BaseComponent, IWorldSingleComponent;

public sealed class HeroHolderMonoComponent : Script;
