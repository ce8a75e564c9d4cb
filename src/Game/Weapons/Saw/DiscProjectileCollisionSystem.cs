using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Weapon", "A disc that flies hurts every enemy on its way")]
public sealed class DiscProjectileCollisionSystem : CollisionReactionSystem
{
    protected override bool IsWanted(Entity other) => IsEnemy(other);

    protected override void React(Entity other) => ExecuteOn(other);
}
