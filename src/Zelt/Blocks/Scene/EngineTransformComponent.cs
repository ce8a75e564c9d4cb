using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>When an entity without a scene object starts, this component is removed.</remarks>
[Documentation("Character", "The scene object that hosts the entity")]
public sealed class EngineTransformComponent : BaseComponent, IHaveActor
{
    public Actor? Actor { get; set; }

    [NonSerialized] public SceneObject Transform = null!;

    public override void Init()
    {
        if (Actor is { SceneObject: { Exists: true } host })
            Transform = host;
        else
            Owner.RemoveComponent(this);
    }

    public void SetYAxisValue(float y) => Transform.Position = Transform.Position with { Y = y };
}
