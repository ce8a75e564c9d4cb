using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>A short touch does not aim. Once the player aims, the finger may leave the field.</remarks>
[Documentation("Weapon", "Player", "Lets the player aim by holding a finger on the field")]
public sealed class ManualAimSystem : BaseSystem, INotCore,
    IReactCommand<InputStartedCommand>, IReactCommand<InputCommand>, IReactCommand<InputEndedCommand>
{
    /// <summary>Seconds until a touch counts as aiming.</summary>
    private const float PressDelay = 0.1f;

    [Single] public PlayerTouchPositionComponent PlayerTouchPositionComponent = null!;
    [Single] public InputActionsComponent InputActionsComponent = null!;
    [Single] public CameraComponent CameraComponent = null!;

    private InputAction? position;
    private float currentPressTime;
    private bool isAiming;

    private Vector3 TouchedPlace => new(CameraComponent.Camera.ScreenToWorld(position?.Value ?? default), 0);

    public override void InitSystem() => InputActionsComponent.TryGetInputAction(InputIdentifierMap.Point, out position);

    public void CommandReact(InputStartedCommand command)
    {
        if (command.Index != InputIdentifierMap.Fire || !IsOnField(TouchedPlace.Y))
            return;

        currentPressTime = 0;
        isAiming = true;
    }

    public void CommandReact(InputCommand command)
    {
        if (command.Index != InputIdentifierMap.Fire || !isAiming)
            return;

        if (currentPressTime < PressDelay)
        {
            currentPressTime += GameEngine.Current.Clock.Delta;
            return;
        }

        if (!Owner.ContainsMask<ManualAimingTagComponent>())
        {
            Owner.AddComponent<ManualAimingTagComponent>();
            ZeltDebug.Log($"AddComponent<ManualAimingTagComponent> to {Owner.ID}");
        }

        PlayerTouchPositionComponent.TouchPosition = TouchedPlace;
    }

    public void CommandReact(InputEndedCommand command)
    {
        if (command.Index != InputIdentifierMap.Fire)
            return;

        isAiming = false;
        if (!Owner.ContainsMask<ManualAimingTagComponent>())
            return;

        Owner.RemoveComponent<ManualAimingTagComponent>();
        ZeltDebug.Log($"RemoveComponent<ManualAimingTagComponent> to {Owner.ID}");
    }

    private bool IsOnField(float y) =>
        EntityManager.GetSingleComponent<TouchBoundsComponent>() is { TouchBounds: var bounds } && bounds.Min.Y < y && y < bounds.Max.Y;
}
