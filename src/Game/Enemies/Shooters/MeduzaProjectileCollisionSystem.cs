using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Projectiles", "Abilities", "On an enemy's shot: damages the part of the tower that it hits, and bursts there")]
public sealed class MeduzaProjectileCollisionSystem : CollisionReactionSystem
{
    protected override bool IsWanted(Entity other) => IsTowerOrPart(other);

    protected override void React(Entity other)
    {
        ExecuteOn(other);
        var shot = Owner.GetTransform();
        EntityManager.Command(new SpawnFXToCoordCommand
        {
            FXId = FXIdentifierMap.MeduzaProjectileSplash,
            // In front of the shot, for shots are drawn flying to the left.
            Coord = shot.Position - shot.Right * GameEngine.Current.LooksChance.Between(0.2f, 1),
        });
    }
}
