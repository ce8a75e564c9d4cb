using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>The entity's view is in the scene. The entity's own systems are told when this component comes.</summary>
public sealed class ViewReadyTagComponent : BaseComponent
{
    [NonSerialized] public SceneObject View = null!;

    /// <summary>The entity's view is there, or no separate one is to come.</summary>
    public static bool IsViewThere(Entity entity) =>
        entity.ContainsMask<ViewReadyTagComponent>() || !entity.ContainsMask<ViewReferenceGameObjectComponent>();

    public override void AfterInit() => this.AddComponentReactLocal();
}
