using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Passes the movement of the stick below this object on to input actions.</summary>
public sealed class DragJoystickControl : Script
{
    /// <summary>The name by which actions refer to the stick, like "screen/move"; empty for none.</summary>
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
