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

[Documentation("Camera", "The camera through which the player sees the world")]
public sealed class CameraComponent : SceneCameraComponent;

[Documentation("Camera", "The same as CameraComponent; no code reads it")]
public sealed class MainCameraComponent : SceneCameraComponent;

[Documentation("Camera", "Tag", "GameLogic",
    "Marks an entity for the camera to follow; no system reads it, SetFollowTargetCommand does the work")]
public sealed class FollowCameraTagComponent : BaseComponent;
