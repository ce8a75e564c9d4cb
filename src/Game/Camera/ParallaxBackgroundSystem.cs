using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>Runs after the camera has moved: with the place of the last frame, the sky would lag behind and show its end.</remarks>
[Documentation("Camera", "Location", "Lets the scenery follow the camera through the battle, the farther layers more than the nearer ones")]
public sealed class ParallaxBackgroundSystem : BaseSystem, IHaveActor, ILateUpdatable, ILateStart
{
    [Single] private GameStateComponent gameStateComponent = null!;
    [Single] private CameraComponent cameraComponent = null!;

    private ParallaxBackgroundMonoComponent parallaxBackgroundMonoComponent = null!;
    private RoadMonoComponent roadMonoComponent = null!;
    private float lastCameraPositionX;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        parallaxBackgroundMonoComponent = Actor!.SceneObject.Get<ParallaxBackgroundMonoComponent>()!;
        roadMonoComponent = Actor.SceneObject.GetInTree<RoadMonoComponent>()!;
        lastCameraPositionX = cameraComponent.Camera.Position.X;
    }

    /// <summary>Puts the road's objects at their heights. Not in InitSystem, since the field has to be measured first.</summary>
    public void LateStart()
    {
        var field = EntityManager.GetSingleComponent<FieldInfoComponent>()!;
        foreach (var road in roadMonoComponent.AvailableRoads)
            roadMonoComponent.SetRoadY(road.Id, field.GetGroundY(road.Id));
    }

    public void UpdateLateLocal()
    {
        var cameraPositionX = cameraComponent.Camera.Position.X;
        if (gameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState, GameStateIdentifierMap.WinState))
            parallaxBackgroundMonoComponent.Follow(cameraPositionX - lastCameraPositionX);

        lastCameraPositionX = cameraPositionX;
    }
}
