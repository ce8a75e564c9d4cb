using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Zelt", "Visual", "Shows an entity with the view that its template names")]
public sealed class SpawnViewSystem : BaseSpawnViewSystem
{
    [Required] private ViewReferenceGameObjectComponent viewReferenceGameObject = null!;

    protected override ObjectTemplate ViewReference => viewReferenceGameObject.ViewReference;
}
