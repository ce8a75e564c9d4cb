using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "An enemy of the tower, which can also be a fortress")]
public sealed class EnemyTagComponent : BaseComponent;

[Documentation("Tag", "Enemy", "GameLogic", "An enemy that stands still to attack")]
public sealed class StoppedForAttackTagComponent : BaseComponent;
