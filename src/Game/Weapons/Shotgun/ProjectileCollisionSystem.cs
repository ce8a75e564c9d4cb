using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Weapon",
    "On the player's shot: hits one enemy that no other shot of its volley has hit, or ends on the ground")]
public sealed class ProjectileCollisionSystem : CollisionReactionSystem, IUpdatable
{
    [Required] public ActionsHolderComponent ActionsHolderComponent = null!;
    [Single] public ProjectileBatchesGlobalComponent ProjectileBatchesGlobalComponent = null!;

    private bool hasFirstCollision;
    private bool hasYLevel;
    private float yLevel;

    public override void InitSystem()
    {
        hasFirstCollision = false;
        hasYLevel = Owner.TryGetComponent(out TargetYLevelComponent? level);
        yLevel = level?.YLevel ?? 0;
    }

    public void UpdateLocal()
    {
        if (!hasYLevel || Owner.GetPosition().Y > yLevel)
            return;

        hasYLevel = false;
        ActionsHolderComponent.ExecuteAction(ActionIdentifierMap.CollideWithGround);
        Owner.ZeltDestroyEndOfFrame();
    }

    protected override bool IsWanted(Entity other) => !hasFirstCollision && IsEnemy(other);

    protected override void React(Entity other)
    {
        if (Owner.TryGetComponent(out ProjectileBatchComponent? batch) && !ProjectileBatchesGlobalComponent.AddHit(batch.BatchId, other))
            return;

        hasFirstCollision = true;
        ExecuteOn(other);
    }
}
