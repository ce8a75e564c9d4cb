using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Tower", "Measures a block, once: a block that grows or is dragged later keeps its room in the tower")]
public sealed class TowerBlockSystem : BaseSystem, IHaveActor
{
    [Required] public TowerBlockViewInfoComponent TowerBlockViewInfoComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        if (Actor!.TryGetComponent(out TowerBlockViewMonoComponent? view, lookInChildsToo: true))
            TowerBlockViewInfoComponent.BlockBounds = view.SpriteRenderer.Bounds;
    }
}
