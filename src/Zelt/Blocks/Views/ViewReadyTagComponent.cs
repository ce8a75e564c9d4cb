using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <remarks>When this component is added, the entity's own systems are told.</remarks>
[Documentation("Tag", "Character", "The entity's view is in the scene")]
public sealed class ViewReadyTagComponent : BaseComponent
{
    [NonSerialized] public SceneObject View = null!;

    /// <summary>Whether the view is there, or the entity has no separate view to wait for.</summary>
    public static bool IsViewThere(Entity entity) =>
        entity.ContainsMask<ViewReadyTagComponent>() || !entity.ContainsMask<ViewReferenceGameObjectComponent>();

    public override void AfterInit() => this.AddComponentReactLocal();
}
