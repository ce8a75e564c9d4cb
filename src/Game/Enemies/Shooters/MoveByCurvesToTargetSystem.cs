using System.Numerics;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Projectiles", "Moves a shot to its target position, nose first. Curves say how far it strays from the straight line.")]
public sealed class MoveByCurvesToTargetSystem : BaseSystem, IHaveActor, IUpdatable, IStopsWithTime
{
    [Required] public TargetPositionComponent TargetPositionComponent = null!;
    [Required] public DrawMoveConfigComponent DrawMoveConfigComponent = null!;

    private float time;
    private Vector3 startPosition;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        time = 0;
        startPosition = Actor!.SceneObject.Position;
    }

    public void UpdateLocal()
    {
        if (time > DrawMoveConfigComponent.Duration)
            return;

        time += Actor!.Engine.Clock.Delta;
        var progress = time / DrawMoveConfigComponent.Duration;
        var place = Vector3.Lerp(startPosition, TargetPositionComponent.Position, Math.Clamp(progress, 0, 1))
            + DrawMoveConfigComponent.DeviationCurvesCollections.At(progress);

        var flyer = Actor.SceneObject;
        var way = flyer.Position - place; // enemy shots are drawn flying to the left
        flyer.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
        flyer.Position = place;
    }
}
