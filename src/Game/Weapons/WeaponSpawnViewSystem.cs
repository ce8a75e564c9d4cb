using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Weapon", "Visual", "Spawns the view for a weapon's level. After raising the level, send a RespawnViewCommand.")]
public sealed class WeaponSpawnViewSystem : BaseSpawnViewSystem
{
    [Required] private WeaponViewReferenceGameObjectComponent viewReferenceGameObject = null!;
    [Required] private LevelComponent levelComponent = null!;

    protected override ObjectTemplate? ViewReference =>
        viewReferenceGameObject.TryGetView(levelComponent.Value, out var view) ? view : null;
}
