using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <remarks>The entity's own systems are told when this component comes.</remarks>
[Documentation("Tag", "Character", "The entity's view is in the scene")]
public sealed class ViewReadyTagComponent : BaseComponent
{
    [NonSerialized] public SceneObject View = null!;

    /// <summary>The entity's view is there, or no separate one is to come.</summary>
    public static bool IsViewThere(Entity entity) =>
        entity.ContainsMask<ViewReadyTagComponent>() || !entity.ContainsMask<ViewReferenceGameObjectComponent>();

    public override void AfterInit() => this.AddComponentReactLocal();
}
