using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// In the first second the camera closes less of the gap to its target. What the player sees starts even more slowly. That is only a shift
/// of the picture, since the camera's own position decides where enemies spawn.
/// </remarks>
[Documentation("Camera", "Moves the camera along the road with its target during a battle")]
public sealed class CameraFollowSystem : BaseSystem, IPriorityLateUpdatable,
    IReactCommand<SetFollowTargetCommand>, IReactGlobalCommand<ResetStateCommand>
{
    /// <summary>The share of the gap that one frame closes.</summary>
    private const float followRatio = 0.8f;

    private const float transitionDuration = 1;

    /// <summary>Seconds until the shift of the picture has ended.</summary>
    private const float viewDuration = 1.2f;

    [Required] public EngineTransformComponent EngineTransformComponent = null!;
    [Required] public CameraComponent CameraComponent = null!;
    [Required] public CameraFollowOffsetComponent CameraFollowOffsetComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;

    private SceneObject? target;
    private float transitionTimer;
    private float viewTimer;
    private float viewStart;
    private Vector3 startPosition;

    public int Priority => 3;

    public override void InitSystem() => startPosition = EngineTransformComponent.Transform.Position;

    public void CommandReact(SetFollowTargetCommand command)
    {
        target = command.Target?.GetComponent<EngineTransformComponent>()?.Transform;
        transitionTimer = viewTimer = 0;
        viewStart = CameraComponent.Camera.Position.X;
    }

    public void CommandGlobalReact(ResetStateCommand command)
    {
        target = null;
        EngineTransformComponent.Transform.Position = startPosition;
        CameraComponent.Camera.Shift = Vector2.Zero;
    }

    public void PriorityLateUpdateLocal()
    {
        if (target is null)
            return;

        if (GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState))
            Follow(target);
        // After a victory the tower is still seen rolling.
        if (GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState, GameStateIdentifierMap.WinState))
            Show(target);
    }

    private void Follow(SceneObject target)
    {
        transitionTimer = Math.Min(transitionTimer + GameEngine.Current.Clock.Delta, transitionDuration);
        var ratio = transitionTimer / transitionDuration * followRatio;

        var camera = EngineTransformComponent.Transform;
        var place = target.Position.X + CameraFollowOffsetComponent.GetOffset(GameStateComponent.CurrentState).X;
        camera.Position = camera.Position with { X = float.Lerp(camera.Position.X, place, ratio) };
    }

    private void Show(SceneObject target)
    {
        viewTimer = Math.Min(viewTimer + GameEngine.Current.Clock.Delta, viewDuration);
        var time = viewTimer / viewDuration;
        var place = EngineTransformComponent.Transform.Position.X;
        var end = place + target.ShownPosition.X - target.Position.X;
        var view = float.Lerp(viewStart, end, time * time * (3 - 2 * time));
        CameraComponent.Camera.Shift = new Vector2(view - place, 0);
    }
}
