using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Zelt", "Visual", "Makes the view of an entity that always looks the same")]
public sealed class SpawnViewSystem : BaseSpawnViewSystem
{
    [Required] private ViewReferenceGameObjectComponent viewReferenceGameObject = null!;

    protected override ObjectTemplate ViewReference => viewReferenceGameObject.ViewReference;
}
