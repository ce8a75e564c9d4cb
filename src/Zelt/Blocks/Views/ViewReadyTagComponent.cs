using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <remarks>When this component is added, the entity's own systems are told.</remarks>
[Documentation("Tag", "Character", "The entity's view is in the scene")]
public sealed class ViewReadyTagComponent : BaseComponent
{
    [NonSerialized] public SceneObject View = null!;

    /// <summary>Whether the entity has to wait for a view. False if it has none of its own.</summary>
    public static bool IsAwaited(Entity entity) =>
        entity.ContainsMask<ViewReferenceGameObjectComponent>() && !entity.ContainsMask<ViewReadyTagComponent>();

    public override void AfterInit() => this.AddComponentReactLocal();
}
