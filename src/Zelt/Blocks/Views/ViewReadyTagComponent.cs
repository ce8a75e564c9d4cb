using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <remarks>Adding it sends the entity an <see cref="Commands.AddComponentReactLocalCommand{T}"/>.</remarks>
[Documentation("Tag", "Character", "The entity's view is in the scene")]
public sealed class ViewReadyTagComponent : BaseComponent
{
    [NonSerialized] public SceneObject View = null!;

    /// <summary>Whether the entity has a separate view that is not ready yet.</summary>
    public static bool IsAwaited(Entity entity) =>
        entity.ContainsMask<ViewReferenceGameObjectComponent>() && !entity.ContainsMask<ViewReadyTagComponent>();

    public override void AfterInit() => this.AddComponentReactLocal();
}
