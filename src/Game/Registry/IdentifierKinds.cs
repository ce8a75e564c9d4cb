namespace ZeltFramework.Engine;

public sealed class DamageIdentifier : IdentifierContainer;
public sealed class DrawRuleIdentifier : IdentifierContainer;
public sealed class EnemyTypeIdentifier : IdentifierContainer;
public sealed class ParsingIdentifier : IdentifierContainer;
public sealed class ParticlesTargetIdentifier : IdentifierContainer;
public sealed class PurchaseIdentifier : IdentifierContainer;
public sealed class RoadLineIdentifier : IdentifierContainer;
public sealed class SpawnPointTypeIdentifier : IdentifierContainer;
public sealed class TutorialIdentifier : IdentifierContainer;
public sealed class TutorialPlaceIdentifier : IdentifierContainer;
public sealed class UpgradeIdentifier : IdentifierContainer;
public sealed class WeaponIdentifier : IdentifierContainer;
