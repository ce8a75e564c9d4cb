using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>Once the battle is won, whatever still flies at the tower loses its force, drops and fades.</remarks>
[Documentation("Projectiles", "Moves a shot to its target position, nose first. Curves say how far it strays from the straight line.")]
public sealed class MoveByCurvesToTargetSystem : BaseSystem, IHaveActor, IUpdatable, IStopsWithTime, IReactGlobalCommand<BattleDecidedCommand>
{
    /// <summary>The part of its speed that a shot keeps when it drops.</summary>
    private const float Rest = 0.4f;

    private const float Gravity = 24, DegreesPerSecond = 540, SecondsToFade = 0.3f;

    [Required] public TargetPositionComponent TargetPositionComponent = null!;
    [Required] public DrawMoveConfigComponent DrawMoveConfigComponent = null!;
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    private float time;
    private Vector3 startPosition, speed;
    private bool drops;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        (time, speed, drops) = (0, default, false);
        startPosition = Actor!.SceneObject.Position;
    }

    public void CommandGlobalReact(BattleDecidedCommand command)
    {
        if (BattleOutcomeComponent.Outcome != BattleOutcome.Won)
            return;

        drops = true;
        speed *= Rest;
        if (Actor!.TryGetComponent(out Collider2D? collider))
            collider.Enabled = false;
    }

    public void UpdateLocal()
    {
        if (drops)
            Drop(Actor!.SceneObject);
        else if (time <= DrawMoveConfigComponent.Duration)
            Fly(Actor!.SceneObject);
    }

    private void Fly(SceneObject flyer)
    {
        var delta = flyer.Engine.Clock.Delta;
        time += delta;
        var progress = time / DrawMoveConfigComponent.Duration;
        var place = Vector3.Lerp(startPosition, TargetPositionComponent.Position, Math.Clamp(progress, 0, 1))
            + DrawMoveConfigComponent.DeviationCurvesCollections.At(progress);

        var way = flyer.Position - place; // enemy shots are drawn flying to the left
        flyer.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
        flyer.Position = place;
        speed = -way / delta;
    }

    private void Drop(SceneObject flyer)
    {
        var delta = flyer.Engine.Clock.Delta;
        speed.Y -= Gravity * delta;
        flyer.Position += speed * delta;
        flyer.Turn(DegreesPerSecond * delta);
        if (flyer.Get<SpriteRenderer>() is { } picture)
            picture.Alpha = Math.Max(0, picture.Alpha - delta / SecondsToFade);
    }
}
