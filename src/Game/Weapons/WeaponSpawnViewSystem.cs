using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Weapon", "Visual", "Shows a weapon as it looks at its level. Whoever raises the level has the view respawned.")]
public sealed class WeaponSpawnViewSystem : BaseSpawnViewSystem
{
    [Required] private WeaponViewReferenceGameObjectComponent viewReferenceGameObject = null!;
    [Required] private LevelComponent levelComponent = null!;

    protected override ObjectTemplate? ViewReference =>
        viewReferenceGameObject.TryGetView(levelComponent.Value, out var view) ? view : null;
}
