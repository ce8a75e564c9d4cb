using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Whoever stands against the tower, fortresses too")]
public sealed class EnemyTagComponent : BaseComponent;

[Documentation("Tag", "Enemy", "GameLogic", "An enemy that stands still to attack")]
public sealed class StoppedForAttackTagComponent : BaseComponent;
