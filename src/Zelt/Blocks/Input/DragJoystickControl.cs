using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Lets input actions hear of the stick below it.</summary>
public sealed class DragJoystickControl : Script
{
    /// <summary>What actions name to be moved by the stick, like "screen/move". Empty for none.</summary>
    [Stored] private string controlPathInternal = "";

    private StickWidget joystick = null!;

    public void Signal(Vector2 value)
    {
        if (controlPathInternal.Length > 0)
            Engine.Input.Signal(controlPathInternal, value);
    }

    protected override void Awake() => joystick = Host.GetInTree<StickWidget>()!;

    protected override void Update() => Signal(joystick.Delta);

    protected override void OnDisable() => Signal(Vector2.Zero);
}
