using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The camera on the entity's scene object or below; null when there is none.</summary>
public abstract class SceneCameraComponent : BaseComponent, IWorldSingleComponent, IHaveActor
{
    public Actor? Actor { get; set; }

    [NonSerialized] public Camera Camera = null!;

    public override void Init() => Camera = Actor!.SceneObject.GetInTree<Camera>()!;
}

public sealed class CameraComponent : SceneCameraComponent;

public sealed class MainCameraComponent : SceneCameraComponent;

/// <summary>The camera follows this entity.</summary>
public sealed class FollowCameraTagComponent : BaseComponent;
