using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>For entities whose view is always the same.</summary>
public sealed class SpawnViewSystem : BaseSpawnViewSystem
{
    [Required] private ViewReferenceGameObjectComponent viewReferenceGameObject = null!;

    protected override ObjectTemplate ViewReference => viewReferenceGameObject.ViewReference;
}
