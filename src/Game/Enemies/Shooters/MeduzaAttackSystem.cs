using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Abilities", "Shoots from the muzzle that belongs to the attack's animation")]
public sealed class MeduzaAttackSystem : BaseRangeAttackSystem
{
    [Required] public AttackEmittersMapComponent AttackEmittersMapComponent = null!;

    private IndexedSpawnPointMonoComponent[] spawnPoints = [];

    public override void Reset() => spawnPoints = [];

    protected override void FindMuzzles(Actor actor) => actor.TryGetComponents(out spawnPoints);

    protected override SceneObject? MuzzleOf(int animationId) =>
        AttackEmittersMapComponent.TryGetEmitterOrderByAnimationId(animationId, out var order) && (uint)order < spawnPoints.Length
            ? spawnPoints[order].Host
            : null;
}
