using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Keeps the camera beside its target through the battle, along the road only. It sets out softly: for the first second it closes less of
/// the gap.
/// </summary>
public sealed class CameraFollowSystem : BaseSystem, IPriorityLateUpdatable,
    IReactCommand<SetFollowTargetCommand>, IReactGlobalCommand<ResetStateCommand>
{
    /// <summary>The share of the gap that one frame closes.</summary>
    private const float followRatio = 0.8f;

    private const float transitionDuration = 1;

    [Required] public EngineTransformComponent EngineTransformComponent = null!;
    [Required] public CameraFollowOffsetComponent CameraFollowOffsetComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;

    private SceneObject? target;
    private float transitionTimer;
    private Vector3 startPosition;

    public int Priority => 3;

    public override void InitSystem() => startPosition = EngineTransformComponent.Transform.Position;

    public void CommandReact(SetFollowTargetCommand command)
    {
        target = command.Target?.GetComponent<EngineTransformComponent>()?.Transform;
        transitionTimer = 0;
    }

    public void CommandGlobalReact(ResetStateCommand command)
    {
        target = null;
        EngineTransformComponent.Transform.Position = startPosition;
    }

    public void PriorityLateUpdateLocal()
    {
        if (target is null || !GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState))
            return;

        transitionTimer = Math.Min(transitionTimer + GameEngine.Current.Clock.Delta, transitionDuration);
        var ratio = transitionTimer / transitionDuration * followRatio;

        var camera = EngineTransformComponent.Transform;
        var place = target.Position.X + CameraFollowOffsetComponent.GetOffset(GameStateComponent.CurrentState).X;
        camera.Position = camera.Position with { X = float.Lerp(camera.Position.X, place, ratio) };
    }
}
