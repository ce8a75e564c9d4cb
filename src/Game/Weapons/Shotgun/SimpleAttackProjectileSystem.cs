using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Weapon", "Fires one shot, straight out of the muzzle")]
public sealed class SimpleAttackProjectileSystem : BaseProjectileAttackSystem
{
    [Required] private MoveSpeedComponent moveSpeedComponent = null!;

    protected override int PooledCount => 8;

    protected override void Shoot(SpawnPointMonoComponent muzzle) => GameEngine.Current.MainThread.Forget(FireOne(muzzle));

    private async Task FireOne(SpawnPointMonoComponent muzzle)
    {
        var speed = moveSpeedComponent.Value;
        var shot = await Fire(muzzle);
        shot.GetComponent<MoveSpeedComponent>().SetValue(speed);
    }
}
