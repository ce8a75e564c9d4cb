using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Abilities", "Weapon", "For enemies that shoot from a single muzzle")]
public sealed class SimpleRangeAttackSystem : BaseRangeAttackSystem
{
    private SpawnPointMonoComponent? spawnPoint;

    public override void Reset() => spawnPoint = null;

    protected override void FindMuzzles(Actor actor) => spawnPoint = actor.SceneObject.GetInTree<SpawnPointMonoComponent>();

    protected override SceneObject? MuzzleOf(int animationId) => animationId == AnimationIdentifierMap.Attack ? spawnPoint?.Host : null;
}
