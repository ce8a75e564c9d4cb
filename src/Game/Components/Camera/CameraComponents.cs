using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The camera on the entity's scene object or below; null when there is none.</summary>
public sealed class CameraComponent : BaseComponent, IWorldSingleComponent, IHaveActor
{
    public Actor? Actor { get; set; }

    [NonSerialized] public Camera Camera = null!;

    public override void Init() => Camera = Actor!.SceneObject.GetInTree<Camera>()!;
}

/// <inheritdoc cref="CameraComponent"/>
public sealed class MainCameraComponent : BaseComponent, IWorldSingleComponent, IHaveActor
{
    public Actor? Actor { get; set; }

    [NonSerialized] public Camera Camera = null!;

    public override void Init() => Camera = Actor!.SceneObject.GetInTree<Camera>()!;
}

/// <summary>The camera follows this entity.</summary>
public sealed class FollowCameraTagComponent : BaseComponent;
