using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Mounts weapons on the blocks of the tower, and the hero's own on him.</summary>
public static class WeaponMount
{
    /// <summary>A new weapon, which does what the table says for that level and stage. The hero's have none: they keep their template's values.</summary>
    /// <returns>Null when its carrier died before it came.</returns>
    public static async Task<Entity?> MountWeapon(this Entity carrier, ActorContainer weapon, int level = 0, int stage = 0)
    {
        var owner = carrier.GetAliveEntity();
        if (!carrier.TryGetComponent(out WeaponHolderProviderComponent? place) || place.Holder is not { Host: var point })
            throw new InvalidOperationException($"{carrier} has no place for {weapon.CachedName}");

        var actor = await weapon.GetActor();
        var mounted = actor.Entity!;
        if (!owner.IsAlive)
        {
            mounted.ZeltDestroy();
            return null;
        }

        actor.SceneObject.SetParent(point, keepWorldPose: false);
        // Its view depends on the level, so that comes before its start.
        if (mounted.TryGetComponent(out LevelComponent? levels))
            levels.SetValue(level);
        if (mounted.TryGetComponent(out LevelStageComponent? stages))
            stages.SetValue(stage);
        actor.InitEntity();

        if (carrier.World.GetSingleComponent<WeaponUpgradeComponent>() is { } table
            && table.TryGetLevelData(weapon.ContainerIndex, level, stage, out var row))
            mounted.GetComponent<DamageComponent>().Setup(row.Damage);

        mounted.GetOrAddComponent<WeaponOwnerComponent>().WeaponOwner = owner;
        carrier.GetOrAddComponent<CurrentWeaponComponent>().Weapon = mounted.GetAliveEntity();
        return mounted;
    }
}
