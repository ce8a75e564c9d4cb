using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>When an entity without a scene object starts, this component is removed.</remarks>
[Documentation("Zelt", "Character", "The rectangle of the widget that hosts the entity")]
public sealed class EngineRectTransformComponent : BaseComponent, IHaveActor
{
    public Actor? Actor { get; set; }

    public CanvasRect RectTransform { get; private set; } = null!;

    public override void Init()
    {
        if (Actor is { SceneObject: { Exists: true } host })
            RectTransform = host.Get<CanvasRect>()!;
        else
            Owner.RemoveComponent(this);
    }
}
